import { API_ROOT } from '@/core/api/roots';
import { build } from '@/core/build';

/** The stand-in server has the tool too. Under this name it is another origin, as the real one is. */
const besideTheServer = /^https?:\/\/[^/]+/
  .exec(API_ROOT)![0]
  .replace('//localhost', '//127.0.0.1');

/** Where Moldara, the firm's design tool, comes from. No other page ever gets the session. */
export const MOLDARA_ORIGIN = build.designToolOrigin || besideTheServer;
export const MOLDARA_SESSION_URL = `${MOLDARA_ORIGIN}/frame-session`;

/** Whether a page is one of the tool's. The address of another may well begin with its name. */
export const isOfTheTool = (address: string): boolean =>
  address === MOLDARA_ORIGIN || address.startsWith(`${MOLDARA_ORIGIN}/`);
