import type { Context, Hono } from 'hono';

import type { Env } from '../stand-in';
import { imageAddress, keepImage } from './images';

/** The member's own entry in the directory, as they see and change it. */
export function paths(api: Hono<Env>) {
  api.get('/taller/perfil', (c) => c.json({ data: ownProfile(c) }));
  api.put('/directory/me', async (c) => {
    const { city, country, specialty, lat, lng } = await c.req.json();
    const member = ownEntry(c);
    Object.assign(member, { city, country });
    member.specialties = specialty ? String(specialty).split(/\s*,\s*/) : [];
    if (lat != null && lng != null) Object.assign(member, { lat, lng });
    return c.json({ data: ownProfile(c) });
  });
  for (const [path, field] of [
    ['/directory/me/photo', 'avatar'],
    ['/directory/me/cover', 'cover'],
  ] as const) {
    api.post(path, async (c) => {
      const name = await keepImage(c.get('world'), (await c.req.parseBody()).image);
      if (!name) return c.json({ errors: { image: ['The image must be a picture.'] } }, 422);
      ownEntry(c)[field] = name;
      return c.json({ data: ownProfile(c) });
    });
  }
}

export function seed() {
  return {};
}

const ownEntry = (c: Context<Env>) =>
  c.get('world').members.find(({ person_id }) => person_id === c.get('account').personId)!;

function ownProfile(c: Context<Env>) {
  const { verified, avatar, cover, city, country, specialties, lat, lng } = ownEntry(c);
  return {
    verificado: verified,
    avatar,
    cover: imageAddress(c, cover),
    city,
    country,
    specialty: specialties.join(', ') || null,
    lat,
    lng,
  };
}
