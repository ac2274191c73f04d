/*
 * Generates a design file when it is requested, choosing the 3D model, the PDF plan or the picture
 * by the extension in the URL.
 */
import { found } from '../../answers';
import { FURNITURE, modelFile } from '../../design-tool/furniture';
import { planPdf } from '../../design-tool/plan-pdf';
import { picture } from '../../pictures';
import type { Api } from '../../types';

/**
 * Design files that the firm delivers, such as `silla.glb`. They need only their URL, not a
 * session.
 */
export function openPaths(api: Api) {
  api.get('/disenos/archivos/:file{\\w+\\.(glb|pdf|svg)}', async (c) => {
    // The route's pattern allows a single dot, so 'silla.glb' splits into exactly 'silla' and
    // 'glb'.
    const [piece = '', kind] = c.req.param('file').split('.');
    // Runs before any format is handled, so a piece that is not in FURNITURE is not drawn, not
    // even as a picture.
    const parts = found(FURNITURE[piece]);
    if (kind === 'glb') {
      return c.body(new Uint8Array(modelFile(parts)), 200, { 'content-type': 'model/gltf-binary' });
    }
    if (kind === 'pdf') {
      const plan = await planPdf(`Plano: ${piece}`, parts);
      return c.body(new Uint8Array(plan), 200, { 'content-type': 'application/pdf' });
    }
    // Only svg is left at this point, because the pattern admits no other extension.
    const { body, type } = picture(`${piece}-7-4x5`);
    return c.body(body, 200, { 'content-type': type });
  });
}
