import type { Context, Hono } from 'hono';

import { pageOf } from '../pages';
import type { Env } from '../stand-in';
import type { Member } from './members';

/** The directory shows the members; it keeps nothing of its own. */
export function seed() {
  return {};
}

export function paths(api: Hono<Env>) {
  api.get('/directory-members', (c) => {
    const wanted = plain(c.req.query('search') ?? '');
    const found = c
      .get('world')
      .members.filter((member) => plain(searchable(member)).includes(wanted));
    return c.json(pageOf(c, found, (member) => memberRecord(c, member)));
  });
}

const plain = (text: string) =>
  text
    .normalize('NFD')
    .replace(/\p{Diacritic}/gu, '')
    .toLowerCase()
    .trim();

const searchable = ({ name, city, country, specialties }: Member) =>
  [name, city, country, ...specialties].join(' ');

export function memberRecord(c: Context<Env>, member: Member) {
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
