/*
 * Lists, receives and sends the photos that belong to a workshop's jobs. A photo's row holds its
 * job, its `taller` and what `keepImage` returned, which is later handed to `sendImage`. Listings
 * give only ids, so a client fetches each image by a request of its own.
 */
import { nextId, refuse } from '../../answers';
import type { Books } from '../../books';
import { askedRow, ownRows } from '../../own-records';
import type { Api, Ctx } from '../../types';
import { keepImage, sendImage } from '../images';

export const seed = ({ jobPhotos }: Books) => jobPhotos;

const LARGEST = 10 * 1024 * 1024;
const isPhoto = (sent: unknown) =>
  sent instanceof File && /^image\/(jpeg|png|webp)$/.test(sent.type) && sent.size <= LARGEST;

const photosOf = (c: Ctx, job: number) =>
  ownRows(c, c.get('world').jobPhotos).filter(({ trabajo_id }) => trabajo_id === job);

export function paths(api: Api) {
  api.get('/taller/trabajos/:id{\\d+}/fotos', (c) => {
    const job = askedRow(c, c.get('world').jobs);
    return c.json({ data: photosOf(c, job.id).map(({ id }) => ({ id })) });
  });

  api.post('/taller/trabajos/:id{\\d+}/fotos', async (c) => {
    const { jobs, jobPhotos } = c.get('world');
    const { id: trabajo_id, taller } = askedRow(c, jobs);
    const sent = c.get('body')?.image;
    // A file that fails `isPhoto` is never passed to `keepImage`, and a falsy result from either
    // one ends in the same 422.
    const image = isPhoto(sent) && (await keepImage(c.get('world'), sent, true));
    if (!image) refuse(422, 'La foto debe ser JPG, PNG o WebP, de hasta 10 MB.');
    // The id is taken after the await, right before the push, so two uploads running at once can't
    // get the same one.
    const id = nextId(jobPhotos);
    jobPhotos.push({ id, taller, trabajo_id, image });
    return c.json({ data: { id } }, 201);
  });

  api.get('/taller/trabajos/:id{\\d+}/fotos/:photo{\\d+}', (c) => {
    const { image } = askedRow(c, photosOf(c, Number(c.req.param('id'))), 'photo');
    return sendImage(c, image);
  });
}
