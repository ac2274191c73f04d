/** Matches a URL without trailing punctuation, which belongs to the sentence. */
const WEB_ADDRESS = /(https?:\/\/[^\s<>"]*[^\s<>".,;:!?)\]])/i;

/** A text cut at its web addresses: every second piece is one. */
export const cutAtLinks = (text: string): string[] => text.split(new RegExp(WEB_ADDRESS, 'gi'));
