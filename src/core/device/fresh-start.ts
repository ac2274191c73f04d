import { reloadAppAsync } from 'expo';
import { File, Paths } from 'expo-file-system';

const mark = () => new File(Paths.cache, 'fresh-start');

/** Whether somebody has signed out or in just before, and the app was there all along. */
export const isFreshStart = mark().exists;
if (isFreshStart) mark().delete();

/** Starts the app's script anew. Nothing of what went on in it can go on then, ask or answer. */
export async function startAnew(): Promise<void> {
  mark().create({ overwrite: true });
  await reloadAppAsync();
  // This run ends a moment later. Until then whoever waits for it does nothing more.
  return new Promise(() => {});
}
