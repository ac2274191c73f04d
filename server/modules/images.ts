import { addressIn } from '../answers';
import { sentAs } from '../file-content';
import { picture } from '../pictures';
import type { Api, Ctx, World } from '../types';

type Image = { body: string | ArrayBuffer; type: string };

/** Pictures that people sent, by the name they were given. */
export const seed = () => new Map<string, Image>();

/** Pictures in this place are for those alone whose records name them. */
const PRIVATE = 'privada';

/** Keeps a picture that came in a form, and names it as records name pictures. */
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

/** The full address of a picture, for the fields that hold one in place of a name. */
export function imageAddress(c: Ctx, name: string): string;
export function imageAddress(c: Ctx, name: string | null): string | null;
export function imageAddress(c: Ctx, name: string | null) {
  return name && addressIn(c, `/admin/image/${name}`);
}

/** The picture of a name: one that was sent, or a drawn one. */
export const findImage = ({ images }: World, name: string): Image | undefined =>
  images.get(name) ?? (/^[a-z-]+-\d+/.test(name) ? picture(name) : undefined);

export function sendImage(c: Ctx, name: string) {
  const world = c.get('world');
  const image = findImage(world, name);
  if (!image) return c.notFound();
  const { body, type } = image;
  return c.body(body, 200, world.images.has(name) ? sentAs(type) : { 'content-type': type });
}

/** An image view sends no session, so all other pictures are open to everybody. */
export function openPaths(api: Api) {
  api.get('/admin/image/:name{.+}', (c) => {
    const name = c.req.param('name');
    return name.startsWith(PRIVATE) ? c.notFound() : sendImage(c, name);
  });
}
