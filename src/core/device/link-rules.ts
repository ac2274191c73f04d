const OPENABLE = /^(https?|tel|mailto|sms|geo|whatsapp):/i;
const WEB = /^https?:\/\//i;

/**
 * Whether a URL is a web page, a call, a message or a map. URLs often come from other users' texts,
 * and any other scheme could trigger an action in an installed app.
 */
export const isOpenable = (address: string): boolean => OPENABLE.test(address);

export const isWebAddress = (address: string): boolean => WEB.test(address);

const HARMFUL = /^(javascript|data|vbscript|blob|file|content|intent):/i;

/**
 * A looser rule than `isOpenable`, for links from colleagues: allows any scheme except those that
 * run scripts or reach the phone's files and intents.
 */
export const isHarmless = (address: string): boolean =>
  /^[a-z][a-z\d+.-]*:/i.test(address) && !HARMFUL.test(address);
