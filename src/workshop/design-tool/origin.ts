import { API_ROOT } from '@/core/api/roots';
import { build } from '@/core/build';

/**
 * The origin of the design tool in development, where the stand-in server also serves the tool.
 * With 127.0.0.1 in place of localhost, the tool has another origin than the app, as in production.
 */
const besideTheServer = /^https?:\/\/[^/]+/
  .exec(API_ROOT)![0]
  .replace('//localhost', '//127.0.0.1');

/** The origin of Moldara, the firm's design tool. The session token is only sent to this origin. */
export const MOLDARA_ORIGIN = build.designToolOrigin || besideTheServer;
export const MOLDARA_SESSION_URL = `${MOLDARA_ORIGIN}/frame-session`;

/**
 * Whether a URL belongs to the tool. The slash matters: another host may start with the same name.
 */
export const isOfTheTool = (address: string): boolean =>
  address === MOLDARA_ORIGIN || address.startsWith(`${MOLDARA_ORIGIN}/`);
