import modelLibrary from '@/assets/pages/model-viewer.html';
import decoders from '@/assets/pages/three.html';
import { readPageLibrary } from '@/core/device/page-library';

/** The scripts that a page needs to show 3D models, as HTML for its head. */
export async function readModelLibrary(): Promise<string> {
  return (await Promise.all([modelLibrary, decoders].map(readPageLibrary))).join('');
}
