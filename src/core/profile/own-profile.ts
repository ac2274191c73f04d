/*
 * Reads the member's profile from its own endpoint and falls back to two public sources if that
 * answers 404. The fallback reads the social summary first, because the summary holds the slug
 * that the directory request needs. Any failure other than a 404 reaches the caller.
 */
import { dataOf, recordIn } from '@/core/api/answers';
import { api } from '@/core/api/client';
import { httpStatus } from '@/core/api/errors';
import { path } from '@/core/api/path';

import type { PerfilPropio, ResumenSocial } from './types';

/** The fields of a public directory entry that the member's own profile uses. */
type DirectoryEntry = {
  verificado?: boolean;
  avatar?: string | null;
  cover?: string | null;
  ciudad?: string | null;
  pais?: string | null;
  especialidades?: string[] | null;
  lat?: number | null;
  lng?: number | null;
};

type ProfileChanges = Partial<Pick<PerfilPropio, 'city' | 'country' | 'specialty' | 'lat' | 'lng'>>;

/** The signed-in member's own entry in the directory. */
export const perfil = {
  ver: async (): Promise<PerfilPropio> => {
    try {
      return dataOf((await api.get('/taller/perfil')).data);
    } catch (failure) {
      if (httpStatus(failure) !== 404) throw failure;
      return publishedProfile();
    }
  },
  guardar: async (changes: ProfileChanges): Promise<PerfilPropio> =>
    dataOf((await api.put('/directory/me', changes)).data),
};

export const readSocialSummary = async (): Promise<ResumenSocial> =>
  dataOf((await api.get('/velmora/me/profile')).data);

/** Builds the own profile from public data, for servers without an endpoint for it. */
async function publishedProfile(): Promise<PerfilPropio> {
  const summary = await readSocialSummary();
  // A summary without a slug skips the directory. The empty entry lets the summary's values
  // through below.
  const entry = summary.slug ? await entryOf(summary.slug) : {};
  // `||` also skips empty strings: an empty list of specialties joins to '' and gives way to the
  // summary's. The coordinates use `??` because 0 is a valid one, so a `lat` of 0 stays 0.
  return {
    verificado: entry.verificado === true,
    avatar: entry.avatar || summary.avatar_url || null,
    cover: entry.cover || null,
    city: entry.ciudad || summary.city || null,
    country: entry.pais || null,
    specialty: entry.especialidades?.join(', ') || summary.specialty || null,
    lat: entry.lat ?? null,
    lng: entry.lng ?? null,
  };
}

async function entryOf(slug: string): Promise<DirectoryEntry> {
  try {
    return recordIn((await api.get(path`/directory/${slug}`)).data);
  } catch (failure) {
    if (httpStatus(failure) === 404) return {};
    throw failure;
  }
}
