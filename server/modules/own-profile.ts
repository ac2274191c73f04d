/*
 * Serves the signed-in member's profile, lets them edit it and shows any member's directory entry
 * by slug. The profile, the social summary and the directory entry are different views of the same
 * member record, so an edit shows up in all of them. Each route that changes something answers
 * with the full profile from ownProfile.
 */
import type { PerfilPropio, ResumenSocial } from '@/core/profile/types';

import { found, refuse } from '../answers';
import type { Api, Ctx } from '../types';
import { imageAddress, keepImage } from './images';
import { ownMember } from './members';

/** The signed-in member's own profile, for viewing and editing. */
export function paths(api: Api) {
  api.get('/taller/perfil', (c) => {
    if (!c.get('account').workshop) refuse(404, 'No tienes un taller.');
    return c.json({ data: ownProfile(c) });
  });
  // The path above is only for members with a workshop. For others, the next two return its data.
  api.get('/velmora/me/profile', (c) => c.json({ data: socialSummary(c) }));
  api.get('/directory/:slug', (c) => {
    const member = found(c.get('world').members.find(({ slug }) => slug === c.req.param('slug')));
    const { verified, avatar, cover, city, country, specialties, lat, lng } = member;
    // Only the cover is turned into an address. The avatar is sent as it is stored, here and in
    // the other views.
    const address = imageAddress(c, cover);
    return c.json({
      data: {
        verificado: verified,
        avatar,
        cover: address,
        ciudad: city,
        pais: country,
        especialidades: specialties,
        lat,
        lng,
      },
    });
  });

  api.put('/directory/me', (c) => {
    const { city, country, specialty, lat, lng } = c.get('body');
    const member = ownMember(c);
    // Takes the country code from the first member with the same country, and leaves it null if
    // there is none. The search has to precede the assignment: afterwards this member would match
    // too and could pass on the code of the former country.
    const compatriot = c.get('world').members.find((one) => one.country === country);
    Object.assign(member, { city, country, country_code: compatriot?.country_code ?? null });
    // Splits at commas and drops the spaces around them: "Chairs , sofas" becomes "Chairs" and
    // "sofas". Sending no specialty empties the list.
    member.specialties = specialty ? String(specialty).split(/\s*,\s*/) : [];
    // The position changes only if both coordinates are sent; otherwise the old one stays.
    // Comparing with null lets 0 through, which is a valid coordinate.
    if (lat != null && lng != null) Object.assign(member, { lat, lng });
    return c.json({ data: ownProfile(c) });
  });
  // Both pictures are handled alike and differ only in the member's field that receives the name.
  for (const [path, field] of [
    ['/directory/me/photo', 'avatar'],
    ['/directory/me/cover', 'cover'],
  ] as const) {
    api.post(path, async (c) => {
      const name = await keepImage(c.get('world'), c.get('body')?.image);
      // A refusal interrupts the statement before the assignment, so the member keeps the previous
      // picture.
      ownMember(c)[field] = name ?? refuse(422, 'The image must be a picture.');
      return c.json({ data: ownProfile(c) });
    });
  }
}

function socialSummary(c: Ctx): ResumenSocial {
  // Followers are read from the member's own set, but following_count is derived from the other
  // side: if this person's id is in the sets of two members, it is 2. An empty list of specialties
  // becomes null instead of empty text.
  const { person_id, slug, avatar, city, specialties, followers } = ownMember(c);
  return {
    id: person_id,
    slug,
    avatar_url: avatar,
    city,
    specialty: specialties.join(', ') || null,
    followers_count: followers.size,
    following_count: c.get('world').members.filter((m) => m.followers.has(person_id)).length,
    posts_count: c.get('world').feed.posts.filter(({ author }) => author === person_id).length,
  };
}

function ownProfile(c: Ctx): PerfilPropio {
  const { verified, avatar, cover, city, country, specialties, lat, lng } = ownMember(c);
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
