import { API_ROOT } from '@/core/api/roots';

import { inTheTool } from './session';

/** So many characters can be made in one call. */
const CHUNK = 32_768;

/** Any link may name a model. Only a server without https, as for trying the app, gives one without. */
const isModelAddress = (address: string) =>
  /^https:\/\//i.test(address) || address.startsWith(`${API_ROOT}/`);

/** Fetches a 3D model, and makes of it the script that gives it to the tool. */
export async function modelScript(address: string): Promise<string> {
  if (!isModelAddress(address)) throw new Error('Not an address for models');
  const answer = await fetch(address);
  if (!answer.ok) throw new Error(`The model's server said ${answer.status}`);
  const bytes = new Uint8Array(await answer.arrayBuffer());

  let text = '';
  for (let start = 0; start < bytes.length; start += CHUNK) {
    text += String.fromCharCode(...bytes.subarray(start, start + CHUNK));
  }
  // The tool may not be ready for it yet; then it finds the model later.
  return inTheTool(`var model = Uint8Array.from(atob(${JSON.stringify(btoa(text))}), function (one) {
    return one.charCodeAt(0);
  });
  if (typeof window.__frameReplace === 'function') window.__frameReplace(model);
  else window.__pendingModel = model;`);
}
