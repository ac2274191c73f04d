import { picture } from '../pictures';
import type { Api, Ctx, World } from '../types';

type Image = { body: string | ArrayBuffer; type: string };

/** Pictures that people sent, by the name they were given. */
export const seed = () => new Map<string, Image>();

/** Keeps a picture that came in a form, and names it as records name pictures. */
export async function keepImage(world: World, sent: unknown): Promise<string | null> {
  if (!(sent instanceof File) || !sent.type.startsWith('image/')) return null;
  const name = `subida/${world.images.size + 1}-${sent.name.replace(/[^\w.]+/g, '-')}`;
  world.images.set(name, { body: await sent.arrayBuffer(), type: sent.type });
  return name;
}

/** The full address of a picture, for the fields that hold one in place of a name. */
export function imageAddress(c: Ctx, name: string): string;
export function imageAddress(c: Ctx, name: string | null): string | null;
export function imageAddress(c: Ctx, name: string | null) {
  return name && `${new URL(c.req.url).origin}/api/v1/admin/image/${name}`;
}

/** Answers with the picture of a name: one that was sent, or a drawn one. */
export function sendImage(c: Ctx, name: string) {
  const image: Image | undefined =
    c.get('world').images.get(name) ?? (/^[a-z-]+-\d+/.test(name) ? picture(name) : undefined);
  if (!image) return c.notFound();
  return c.body(image.body, 200, { 'content-type': image.type });
}

/** An image view sends no session, so pictures are open to all. */
export function openPaths(api: Api) {
  api.get('/admin/image/:name{.+}', (c) => sendImage(c, c.req.param('name')));
}
