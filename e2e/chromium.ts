import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';

/**
 * Returns the path of the Chromium that is installed on this machine. If there is none, Playwright
 * uses its own.
 */
export function findChromium(): string | undefined {
  const folders = (process.env.PATH ?? '').split(delimiter);
  const places = ['chromium', 'chromium-browser', 'google-chrome'].flatMap((name) =>
    folders.map((folder: string) => join(folder, name)),
  );
  return process.env.CHROMIUM_PATH ?? places.find((place) => existsSync(place));
}
