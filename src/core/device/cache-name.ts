/** File names may come from a mail or from the server: none may lead out of the cache folder. */
export const cacheName = (name: string): string =>
  name.replace(/[^A-Za-z0-9._-]/g, '_').replace(/^\.+/, '_');
