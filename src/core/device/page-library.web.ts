import { Asset } from 'expo-asset';

/** Reads a bundled library from assets/pages, as HTML for the head of a `PageView` page. */
export async function readPageLibrary(asset: number): Promise<string> {
  const answer = await fetch(Asset.fromModule(asset).uri);
  if (!answer.ok) throw new Error(`A page library is missing: ${answer.status}`);
  return answer.text();
}
