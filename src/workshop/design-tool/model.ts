import { API_ROOT } from '@/core/api/roots';

import { inTheTool } from './session';

/** How many bytes go into one call of `String.fromCharCode`, whose arguments are limited. */
const CHUNK = 32_768;

/**
 * Whether a 3D model may be loaded from a URL. Any deep link can contain one, so only https is
 * accepted, or the app's own server, which may be plain http in development.
 */
const isModelAddress = (address: string) =>
  /^https:\/\//i.test(address) || address.startsWith(`${API_ROOT}/`);

/** Fetches a 3D model and returns a script that passes the model to the design tool. */
export async function modelScript(address: string): Promise<string> {
  if (!isModelAddress(address)) throw new Error('Not an address for models');
  const answer = await fetch(address);
  if (!answer.ok) throw new Error(`The model's server said ${answer.status}`);
  const bytes = new Uint8Array(await answer.arrayBuffer());

  let text = '';
  for (let start = 0; start < bytes.length; start += CHUNK) {
    text += String.fromCharCode(...bytes.subarray(start, start + CHUNK));
  }
  // If the design tool isn't ready yet, it loads the 3D model from `__pendingModel` later.
  return inTheTool(`var model = Uint8Array.from(atob(${JSON.stringify(btoa(text))}), function (one) {
    return one.charCodeAt(0);
  });
  if (typeof window.__frameReplace === 'function') window.__frameReplace(model);
  else window.__pendingModel = model;`);
}
