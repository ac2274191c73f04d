import { api } from '@/core/api/client';
import { httpStatus } from '@/core/api/errors';
import { path } from '@/core/api/path';

import type { PerfilPropio, ResumenSocial } from './types';

/** What of a public directory entry matters for the own profile. */
type FichaDirectorio = {
  verificado?: boolean;
  avatar?: string | null;
  cover?: string | null;
  ciudad?: string | null;
  pais?: string | null;
  especialidades?: string[] | null;
  lat?: number | null;
  lng?: number | null;
};

export type CambiosPerfil = Partial<
  Pick<PerfilPropio, 'city' | 'country' | 'specialty' | 'lat' | 'lng'>
>;

/** The signed-in member's own entry in the directory. */
export const perfil = {
  ver: async (): Promise<PerfilPropio> => {
    try {
      return (await api.get('/taller/perfil')).data.data;
    } catch (failure) {
      if (httpStatus(failure) !== 404) throw failure;
      return perfilPublicado();
    }
  },
  guardar: async (cambios: CambiosPerfil): Promise<PerfilPropio> =>
    (await api.put('/directory/me', cambios)).data.data,
};

export const verResumenSocial = async (): Promise<ResumenSocial> =>
  (await api.get('/velmora/me/profile')).data.data;

/** Servers without the own profile still have what the directory shows of it. */
async function perfilPublicado(): Promise<PerfilPropio> {
  const resumen = await verResumenSocial();
  const ficha = resumen.slug ? await fichaDe(resumen.slug) : {};
  return {
    verificado: ficha.verificado === true,
    avatar: ficha.avatar || resumen.avatar_url || null,
    cover: ficha.cover || null,
    city: ficha.ciudad || resumen.city || null,
    country: ficha.pais || null,
    specialty: ficha.especialidades?.join(', ') || resumen.specialty || null,
    lat: ficha.lat ?? null,
    lng: ficha.lng ?? null,
  };
}

async function fichaDe(slug: string): Promise<FichaDirectorio> {
  try {
    return (await api.get(path`/directory/${slug}`)).data?.data ?? {};
  } catch (failure) {
    if (httpStatus(failure) === 404) return {};
    throw failure;
  }
}
