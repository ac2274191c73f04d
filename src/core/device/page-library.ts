import { Asset } from 'expo-asset';
import { File } from 'expo-file-system';

/** Reads a bundled library from assets/pages, as HTML for the head of a `PageView` page. */
export async function readPageLibrary(asset: number): Promise<string> {
  const { localUri } = await Asset.fromModule(asset).downloadAsync();
  return new File(localUri!).text();
}
