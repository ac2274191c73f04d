import { Asset } from 'expo-asset';

/** Reads a library of the app's own pages, an asset from assets/pages: HTML for a page's head. */
export async function readPageLibrary(asset: number): Promise<string> {
  const answer = await fetch(Asset.fromModule(asset).uri);
  if (!answer.ok) throw new Error(`A page library is missing: ${answer.status}`);
  return answer.text();
}
