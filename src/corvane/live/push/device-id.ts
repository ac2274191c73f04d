import { getPref, setPref } from '@/core/api/storage';

const KEY = 'push_device_id';

let made: Promise<string> | undefined;

/** Identifies this installation to the server. Created once, then never changes. */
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
