/** Joins the texts that aren't empty, as in "Chicago, IL". */
export const joined = (parts: (string | false | null | undefined)[], separator = ', '): string =>
  parts.filter(Boolean).join(separator);

/** Puts a count before a noun: "1 contact", "2 contacts". */
export const counted = (count: number, noun: string): string =>
  `${count} ${noun}${count === 1 ? '' : 's'}`;

/** Capitalises the first letter: "night club" becomes "Night club". */
export const capitalised = (text: string): string => text.charAt(0).toUpperCase() + text.slice(1);

/** Turns an identifier into a title: "night_club" becomes "Night Club". */
export const titled = (text: string): string =>
  text.replaceAll('_', ' ').replace(/(^|\s)\S/g, (letter) => letter.toUpperCase());
