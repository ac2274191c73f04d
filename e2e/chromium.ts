import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';

/** The Chromium that is already on this machine, if any; else the browser tool's own is used. */
export function findChromium(): string | undefined {
  const folders = (process.env.PATH ?? '').split(delimiter);
  const places = ['chromium', 'chromium-browser', 'google-chrome'].flatMap((name) =>
    folders.map((folder: string) => join(folder, name)),
  );
  return process.env.CHROMIUM_PATH ?? places.find((place) => existsSync(place));
}
