/*
 * Lists community members by search words and distance, shows their public profiles and lets users
 * follow them. Distances are computed for each request from the position in the query, and likes
 * and portfolio from the member's posts. Who follows whom is kept as a set of person ids on the
 * followed member; the follow routes change it, and the list and profile read it.
 */
import type { MiembroDirectorio, PerfilPublico } from '@/community/directory/api';

import { found, hasWords, pageOf, refuse } from '../answers';
import type { Api, Ctx } from '../types';
import { imageAddress } from './images';
import { askedMember, type Member } from './members';
import { newFollower, notify } from './notifications';

export function paths(api: Api) {
  api.get('/directory-members', (c) => {
    const listed = c
      .get('world')
      .members.filter(({ name, city, specialties }) =>
        hasWords(c.req.query('search'), [name, city, ...specialties]),
      )
      .map((member) => ({ member, distance: distanceTo(c, member) }));
    if (c.req.query('lat')) {
      // Members without a location go last. Two of them give Infinity minus Infinity, which is
      // NaN, and the || 0 turns that into a tie.
      listed.sort((a, b) => (a.distance ?? Infinity) - (b.distance ?? Infinity) || 0);
    }
    // Pages are cut after sorting, so the nearest members of the whole list come first and not
    // just those of a page.
    const { data, meta } = pageOf(c, listed, 30);
    // Without a position in the query the distance is left out altogether; null stays in and marks
    // a member without a location.
    const rows = data.map(({ member, distance }) => ({
      ...memberRecord(c, member),
      ...(distance !== undefined && { distancia_km: distance }),
    }));
    return c.json({ data: rows, meta });
  });

  api.get('/directory-members/:slug', (c) => {
    const slug = c.req.param('slug');
    const member = found(c.get('world').members.find((one) => one.slug === slug));
    return c.json({ data: publicProfile(c, member) });
  });

  api.post('/velmora/:id/follow', (c) => {
    const { members } = c.get('world');
    const me = c.get('account').personId;
    const member = askedMember(c);
    if (member.person_id === me) refuse(422, 'No puedes seguirte a ti mismo.');
    const follower = members.find(({ person_id }) => person_id === me);
    // Has to run before the id is added, or the follower would already be in the set. Following
    // twice therefore notifies once. A user who isn't among the members still follows, but without
    // a notification.
    if (follower && !member.followers.has(me)) {
      notify(c.get('world'), member.person_id, newFollower(follower));
    }
    member.followers.add(me);
    return c.json({ success: true });
  });
  api.delete('/velmora/:id/follow', (c) => {
    // Deleting an id that isn't in the set does nothing, so unfollowing can be repeated.
    askedMember(c).followers.delete(c.get('account').personId);
    return c.json({ success: true });
  });
}

/**
 * The row depends on who asks: is_following refers to the current account.
 */
function memberRecord(c: Ctx, member: Member): MiembroDirectorio {
  return {
    id: member.person_id,
    slug: member.slug,
    nombre: member.name,
    avatar: member.avatar,
    especialidades: member.specialties,
    ciudad: member.city,
    pais: member.country,
    demo: member.demo,
    lat: member.lat,
    lng: member.lng,
    is_following: member.followers.has(c.get('account').personId),
  };
}

/**
 * Kilometres from a member to the position in the query. Null if the member has no location,
 * undefined if the query has no position.
 */
function distanceTo(c: Ctx, { lat, lng }: Member): number | null | undefined {
  const from = [c.req.query('lat'), c.req.query('lng')];
  // Query values are text, so "0" counts as a position and only absent or empty ones end here.
  if (!from[0] || !from[1]) return undefined;
  // Compared with null because 0 is a valid coordinate.
  if (lat === null || lng === null) return null;
  const [lat1, lng1, lat2, lng2] = [...from, lat, lng].map((deg) => (Number(deg) * Math.PI) / 180);
  // Haversine formula on radians, with 6371 km as the Earth's radius. One degree of latitude on
  // the same meridian comes to about 111 km.
  const chord =
    Math.sin((lat2! - lat1!) / 2) ** 2 +
    Math.cos(lat1!) * Math.cos(lat2!) * Math.sin((lng2! - lng1!) / 2) ** 2;
  return 2 * 6371 * Math.asin(Math.sqrt(chord));
}

function publicProfile(c: Ctx, member: Member): PerfilPublico {
  const posts = c.get('world').feed.posts.filter(({ author }) => author === member.person_id);
  // Only posts with a picture enter the portfolio, whereas the likes below are summed over all
  // posts.
  const work = posts
    .filter(({ image }) => image)
    .map(({ id, image, caption }) => ({
      id: id as number | null,
      url: imageAddress(c, image),
      imagen: null as string | null,
      titulo: caption,
    }));
  // Sample pictures of the member's work, which don't belong to posts.
  const brought = (member.demo ? [1, 2, 3] : []).map((n) => ({
    id: null,
    url: null,
    imagen: imageAddress(c, `obra-${member.person_id * 10 + n}-1x1.svg`),
    titulo: null,
  }));
  // Sample pictures precede the posts' ones. Their file numbers are the person id times ten plus 1
  // to 3, so person 12 has 121 to 123.
  return {
    id: member.person_id,
    nombre: member.name,
    avatar: member.avatar,
    cover: imageAddress(c, member.cover),
    verificado: member.verified,
    especialidades: member.specialties,
    categoria: null,
    ciudad: member.city,
    pais: member.country,
    lat: member.lat,
    lng: member.lng,
    bio: member.bio,
    followers: member.followers.size,
    likes: posts.reduce((sum, { likes }) => sum + likes.size, 0),
    portafolio: [...brought, ...work],
    whatsapp: member.whatsapp,
    demo: member.demo,
    instagram: member.instagram,
    miembroDesde: member.since,
  };
}
