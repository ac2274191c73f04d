/** Matches a URL without trailing punctuation, which belongs to the sentence. */
const WEB_ADDRESS = /(https?:\/\/[^\s<>"]*[^\s<>".,;:!?)\]])/i;

/** Splits a text at its URLs. Every second part is a URL. */
export const cutAtLinks = (text: string): string[] => text.split(new RegExp(WEB_ADDRESS, 'gi'));
