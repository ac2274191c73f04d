import { reloadAppAsync } from 'expo';
import { File, Paths } from 'expo-file-system';

const mark = () => new File(Paths.cache, 'fresh-start');

/** Whether this run is a restart by `startAnew`, after a sign-out or a change of user. */
export const isFreshStart = mark().exists;
if (isFreshStart) mark().delete();

/** Reloads the app's JavaScript, so that no request, timer or state of the old session survives. */
export async function startAnew(): Promise<void> {
  mark().create({ overwrite: true });
  await reloadAppAsync();
  // The reload takes a moment. Never resolve, so that the caller does nothing more meanwhile.
  return new Promise(() => {});
}
