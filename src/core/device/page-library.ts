import { Asset } from 'expo-asset';
import { File } from 'expo-file-system';

/** Reads a library of the app's own pages, an asset from assets/pages: HTML for a page's head. */
export async function readPageLibrary(asset: number): Promise<string> {
  const { localUri } = await Asset.fromModule(asset).downloadAsync();
  return new File(localUri!).text();
}
