import { API_ROOT } from '@/core/api/roots';
import { build } from '@/core/build';

/**
 * The stand-in server also serves the tool. 127.0.0.1 makes it another origin, like the real tool.
 */
const besideTheServer = /^https?:\/\/[^/]+/
  .exec(API_ROOT)![0]
  .replace('//localhost', '//127.0.0.1');

/** Where Moldara, the firm's design tool, comes from. No other page ever gets the session. */
export const MOLDARA_ORIGIN = build.designToolOrigin || besideTheServer;
export const MOLDARA_SESSION_URL = `${MOLDARA_ORIGIN}/frame-session`;

/**
 * Whether a URL belongs to the tool. The slash matters: another host may start with the same name.
 */
export const isOfTheTool = (address: string): boolean =>
  address === MOLDARA_ORIGIN || address.startsWith(`${MOLDARA_ORIGIN}/`);
