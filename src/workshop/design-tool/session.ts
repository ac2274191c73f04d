import { isRecord } from '@/core/api/answers';
import { getToken } from '@/core/api/storage';
import { verTallerPropio } from '@/core/spaces/own-workshop';

import { MOLDARA_ORIGIN } from './origin';

type SessionMessage = { type: 'frame-session'; token: string; workstationId: number };

/**
 * The message that signs the user in to the tool. Null without a session or a workshop, or if
 * reading them fails.
 */
export async function readSession(): Promise<SessionMessage | null> {
  try {
    const [token, workshop] = await Promise.all([getToken(), verTallerPropio()]);
    const workstationId = workshop?.workstation_id;
    return token && workstationId ? { type: 'frame-session', token, workstationId } : null;
  } catch {
    return null;
  }
}

/**
 * The type of a message from the design tool, such as "frame-ready" or "frame-exit". Undefined if
 * the message is malformed.
 */
export function messageType(data: unknown): unknown {
  try {
    const message = typeof data === 'string' ? JSON.parse(data) : data;
    return isRecord(message) ? message.type : undefined;
  } catch {
    return undefined;
  }
}

/** Wraps a script for the web view so that it only runs if the page is the design tool. */
export const inTheTool = (script: string) => `(function () {
  if (window.location.origin !== ${JSON.stringify(MOLDARA_ORIGIN)}) return;
  ${script}
})();
true;`;

/**
 * A script that passes the session to the design tool as a `message` event, as if the tool were in
 * an iframe.
 */
export const frameSessionScript = (token: string, workstationId: number): string =>
  inTheTool(`window.dispatchEvent(new MessageEvent('message', {
    data: { type: 'frame-session', token: ${JSON.stringify(token)}, workstationId: ${JSON.stringify(workstationId)} },
    origin: window.location.origin,
    source: window,
  }));`);
