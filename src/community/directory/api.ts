/*
 * Reads the directory's member list and single profiles, and follows or unfollows a person.
 * Members and profiles pass through `complete` before they are returned, so callers can rely on a
 * text name and an array of trades. `follow` waits for the server before it changes cached rows,
 * so a failed request leaves them as they were.
 */
import { paginar, type PaginaComunidad } from '@/community/pages';
import { isRecord, recordsOf, textOf } from '@/core/api/answers';
import { deleteRecord, sendAgain } from '@/core/api/carry-out';
import { api } from '@/core/api/client';
import { path } from '@/core/api/path';
import { putRecord } from '@/core/query/put-record';

export type MiembroDirectorio = {
  id: number;
  slug: string;
  nombre: string;
  avatar: string | null;
  especialidades: string[];
  ciudad: string | null;
  pais: string | null;
  distancia_km?: number | null;
  demo: boolean;
  lat: number | null;
  lng: number | null;
  is_following: boolean;
};

export type PerfilPublico = {
  id: number;
  nombre: string;
  avatar: string | null;
  cover: string | null;
  verificado: boolean;
  especialidades: string[];
  categoria: string | null;
  ciudad: string | null;
  pais: string | null;
  lat: number | null;
  lng: number | null;
  bio: string | null;
  followers: number;
  likes: number;
  portafolio: {
    /**
     * Can be null, so it can't serve by itself as a unique key for the portfolio's items.
     */
    id: number | null;
    url: string | null;
    imagen: string | null;
    titulo: string | null;
  }[];
  whatsapp: string | null;
  demo: boolean;
  instagram: string | null;
  miembroDesde: string | null;
};

type Filters = { search?: string; lat?: number; lng?: number };

export async function fetchDirectory(
  page = 1,
  per_page = 30,
  filters: Filters = {},
): Promise<PaginaComunidad<MiembroDirectorio>> {
  const params = { page, per_page, ...filters };
  const answer = paginar<MiembroDirectorio>(
    (await api.get('/directory-members', { params })).data,
    page,
  );
  // Replaces only the items; the rest of the page stays as `paginar` returned it.
  return { ...answer, items: answer.items.map(complete) };
}

/**
 * Gives null if the answer has no record under `data`, whereas a failed request rejects. Callers
 * have to tell the two apart.
 */
export async function fetchTapicero(slug: string): Promise<PerfilPublico | null> {
  const profile = (await api.get(path`/directory-members/${slug}`)).data?.data;
  if (!isRecord(profile)) return null;
  // The cast has no effect at run time. The portfolio is rebuilt by `recordsOf`, and the name and
  // trades by `complete`; the other fields are passed on as the server sent them.
  return complete({
    ...(profile as PerfilPublico),
    portafolio: recordsOf<PerfilPublico['portafolio'][number]>(profile.portafolio),
  });
}

/** Fills in the name and trades, which some of the server's member records lack. */
const complete = <Member extends { nombre: string; especialidades: string[] }>(member: Member) => ({
  ...member,
  nombre: textOf(member.nombre),
  especialidades: Array.isArray(member.especialidades) ? member.especialidades : [],
});

/** A distance such as "2.4 km". Its non-breaking space keeps the unit on the same line. */
export const distanceText = (km: number): string =>
  `${km < 1 ? '<1' : Number(km).toFixed(1)}\u00a0km`;

/**
 * `on` is the wanted state, not a toggle: true posts the follow and false deletes it, both at the
 * same address.
 */
export async function follow(personId: number, on: boolean): Promise<void> {
  const address = path`/velmora/${personId}/follow`;
  await (on ? sendAgain(() => api.post(address)) : deleteRecord(address));
  // Sets the one flag and keeps the row's other fields, so the lists show the new state without a
  // refetch.
  putRecord<MiembroDirectorio>(['directorio'], personId, (row) => ({ ...row, is_following: on }));
}

/** A member's city and country, as far as they are known: "Puebla, México". */
export function lugar({ ciudad, pais }: { ciudad?: string | null; pais?: string | null }): string {
  // Blank parts are dropped before the join, so a missing city gives "México" without a leading
  // comma. If both are missing the result is an empty string, which the own profile replaces with
  // "Agrega tu ciudad".
  return [ciudad, pais].filter((part) => textOf(part).trim()).join(', ');
}
