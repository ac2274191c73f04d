/*
 * Makes the requests about the workshop's domain and unwraps their answers, so callers get plain
 * rows or objects, or nothing from the two `put` calls. `domainOrdersQuery` puts the list of
 * orders in the cache under the user's id, so users don't share an entry, and waits until that id
 * is known.
 */
import { queryOptions } from '@tanstack/react-query';

import { dataOf, rowsOf } from '@/core/api/answers';
import { api } from '@/core/api/client';
import { path } from '@/core/api/path';

import type { Availability, PedidoDominio, RegistrantContact, VerificacionDominio } from './types';

/**
 * One address serves three calls: `get` reads the verification, `post` sends it again and `put`
 * corrects the e-mail address.
 */
const verification = (order: number) => path`taller/correo/dominio/pedidos/${order}/verificacion`;

/** What the workshop's mail service does about its domain. */
export const domainCalls = {
  dominio: async (domain: string): Promise<void> => {
    await api.put('taller/correo/dominio', { domain });
  },
  pedidos: async (): Promise<PedidoDominio[]> =>
    rowsOf((await api.get('taller/correo/dominio/pedidos')).data),
  disponibilidad: async (domain: string): Promise<Availability> =>
    dataOf((await api.post('taller/correo/dominio/disponibilidad', { domain })).data),
  // Needs the `quote_id` from an answer of `disponibilidad`, so that call comes first. The consent
  // is sent as a fixed `true`, so the caller must have obtained it before. The result is
  // `unknown`, and undefined for an empty body, so it has to be checked before use.
  comprarDominio: async (
    quote_id: Availability['quote_id'],
    contact: RegistrantContact,
  ): Promise<unknown> => {
    const order = { quote_id, contact, accept_registration: true };
    return (await api.post('taller/correo/dominio/checkout', order)).data?.data;
  },
  verificacion: async (order: number): Promise<VerificacionDominio> =>
    dataOf((await api.get(verification(order))).data),
  reenviarVerificacion: async (
    order: number,
  ): Promise<{ already_verified?: boolean; email: string }> =>
    dataOf((await api.post(verification(order))).data),
  corregirEmail: async (order: number, email: string): Promise<void> => {
    await api.put(verification(order), { email });
  },
};

/** The one cache entry of the workshop's domain orders, in the server's order. */
export const domainOrdersQuery = (userId: number | undefined) =>
  queryOptions({
    queryKey: ['domain-orders', userId],
    queryFn: domainCalls.pedidos,
    enabled: userId != null,
  });
