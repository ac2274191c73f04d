/** "Chicago, IL": what there is of several texts. */
export const joined = (parts: (string | false | null | undefined)[], separator = ', '): string =>
  parts.filter(Boolean).join(separator);

/** "1 contact", "2 contacts". */
export const counted = (count: number, noun: string): string =>
  `${count} ${noun}${count === 1 ? '' : 's'}`;

/** "Night club" of "night club". */
export const capitalised = (text: string): string => text.charAt(0).toUpperCase() + text.slice(1);

/** "Night Club" of "night_club". */
export const titled = (text: string): string =>
  text.replaceAll('_', ' ').replace(/(^|\s)\S/g, (letter) => letter.toUpperCase());
