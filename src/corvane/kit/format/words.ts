/** "Chicago, IL": what there is of several texts. */
export const joined = (parts: (string | false | null | undefined)[], separator = ', '): string =>
  parts.filter(Boolean).join(separator);

/** "night_club" or "general manager" as a label. */
export const capitalised = (text: string): string =>
  text.replaceAll('_', ' ').replace(/(^|\s)\S/g, (letter) => letter.toUpperCase());
