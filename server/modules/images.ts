import { addressIn } from '../answers';
import { sentAs } from '../file-content';
import { picture } from '../pictures';
import type { Api, Ctx, World } from '../types';

type Image = { body: string | ArrayBuffer; type: string };

/** Uploaded pictures, by the name under which they are stored. */
export const seed = () => new Map<string, Image>();

/** Name prefix of private pictures, which are only sent to users who may see their record. */
const PRIVATE = 'privada';

/** Stores an uploaded picture, and returns the name by which records refer to it. */
export async function keepImage(
  world: World,
  sent: unknown,
  isPrivate = false,
): Promise<string | null> {
  if (!(sent instanceof File) || !sent.type.startsWith('image/')) return null;
  const name = `${isPrivate ? PRIVATE : 'subida'}/${world.images.size + 1}-${sent.name.replace(/[^\w.]+/g, '-')}`;
  world.images.set(name, { body: await sent.arrayBuffer(), type: sent.type });
  return name;
}

/** The URL of a picture, for fields that contain a URL instead of a name. */
export function imageAddress(c: Ctx, name: string): string;
export function imageAddress(c: Ctx, name: string | null): string | null;
export function imageAddress(c: Ctx, name: string | null) {
  return name && addressIn(c, `/admin/image/${name}`);
}

/** The picture with a given name: an uploaded one, or a generated sample. */
export const findImage = ({ images }: World, name: string): Image | undefined =>
  images.get(name) ?? (/^[a-z-]+-\d+/.test(name) ? picture(name) : undefined);

export function sendImage(c: Ctx, name: string) {
  const world = c.get('world');
  const image = findImage(world, name);
  if (!image) return c.notFound();
  const { body, type } = image;
  return c.body(body, 200, world.images.has(name) ? sentAs(type) : { 'content-type': type });
}

/** Pictures need no session, because image views don't send one. Private pictures are left out. */
export function openPaths(api: Api) {
  api.get('/admin/image/:name{.+}', (c) => {
    const name = c.req.param('name');
    return name.startsWith(PRIVATE) ? c.notFound() : sendImage(c, name);
  });
}
