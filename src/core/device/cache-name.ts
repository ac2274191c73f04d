/**
 * The longest file name, in characters. Phones allow about 250, and a partial file adds a suffix.
 */
const LONGEST = 200;

/**
 * Sanitises a file name from a mail or the server, so that it can't point outside the cache folder.
 */
export const cacheName = (name: string): string =>
  name
    .slice(-LONGEST)
    .replace(/[^A-Za-z0-9._-]/g, '_')
    .replace(/^\.+/, '_');
