/** More than some 250 characters no phone takes, and a file that is being written has a longer name. */
const LONGEST = 200;

/** File names may come from a mail or from the server: none may lead out of the cache folder. */
export const cacheName = (name: string): string =>
  name
    .slice(-LONGEST)
    .replace(/[^A-Za-z0-9._-]/g, '_')
    .replace(/^\.+/, '_');
