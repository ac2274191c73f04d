const OPENABLE = /^(https?|tel|mailto|sms|geo|whatsapp):/i;
const WEB = /^https?:\/\//i;

/**
 * Addresses often come from other people's texts. Only kinds that open a page, a call, a message or
 * a map leave the app; anything else could start whatever an installed app offers.
 */
export const isOpenable = (address: string): boolean => OPENABLE.test(address);

export const isWebAddress = (address: string): boolean => WEB.test(address);
