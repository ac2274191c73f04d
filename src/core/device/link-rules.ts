const OPENABLE = /^(https?|tel|mailto|sms|geo|whatsapp):/i;
const WEB = /^https?:\/\//i;

/**
 * Addresses often come from other people's texts. Only kinds that open a page, a call, a message or
 * a map leave the app; anything else could start whatever an installed app offers.
 */
export const isOpenable = (address: string): boolean => OPENABLE.test(address);

export const isWebAddress = (address: string): boolean => WEB.test(address);

const HARMFUL = /^(javascript|data|vbscript|blob|file|content|intent):/i;

/**
 * For links that colleagues write, which may open any app: all but what would run a script in a page
 * or reach into the phone's files and apps.
 */
export const isHarmless = (address: string): boolean =>
  /^[a-z][a-z\d+.-]*:/i.test(address) && !HARMFUL.test(address);
