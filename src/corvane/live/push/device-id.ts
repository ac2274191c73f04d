import { getPref, setPref } from '@/core/api/storage';

const KEY = 'push_device_id';

let made: Promise<string> | undefined;

/** Names this installation to the server. Made once, then the same for good. */
export function deviceId(): Promise<string> {
  made ??= readOrMake();
  made.catch(() => (made = undefined));
  return made;
}

async function readOrMake(): Promise<string> {
  const stored = await getPref(KEY);
  if (stored) return stored;
  const id = `android-${Date.now().toString(36)}-${Math.random().toString(36).slice(2)}`.slice(
    0,
    64,
  );
  await setPref(KEY, id);
  return id;
}
