import { queryOptions, type QueryClient } from '@tanstack/react-query';

import { dataOf, fieldsOf, OddAnswer } from '@/core/api/answers';
import { api } from '@/core/api/client';
import { path } from '@/core/api/path';

import { clientes, cobros, cotizaciones, trabajos } from './resources';
import type { Cliente, Cobro, Cotizacion, Trabajo } from './types';

/** The complete lists. Several screens share what was read of them, and narrow it on the phone. */
export const allClients = queryOptions({
  queryKey: ['taller', 'clientes'],
  queryFn: () => clientes.listar(),
});
const allQuotes = queryOptions({
  queryKey: ['taller', 'cotizaciones'],
  queryFn: () => cotizaciones.listar(),
});
const allOrders = queryOptions({
  queryKey: ['taller', 'trabajos'],
  queryFn: () => trabajos.listar(),
});
export const allPayments = queryOptions({
  queryKey: ['taller', 'cobros'],
  queryFn: () => cobros.listar(),
});

/** How many clients there are. The server tells with any page: the shortest will do. */
export const clientCount = queryOptions({
  queryKey: ['taller', 'clientes', 'total'],
  queryFn: async () => {
    const { data } = await api.get('/taller/clientes', { params: { page: 1, per_page: 1 } });
    const total = Number(fieldsOf(fieldsOf(data).meta).total ?? NaN);
    if (Number.isNaN(total)) throw new OddAnswer();
    return total;
  },
});

const one = <Row extends object>(resource: string, id: number) =>
  queryOptions({
    queryKey: ['taller', resource, 'detalle', id],
    queryFn: async () => dataOf<Row>((await api.get(path`/taller/${resource}/${id}`)).data),
  });

export const clientQuery = (id: number) => one<Cliente>('clientes', id);
export const quoteQuery = (id: number) => one<Cotizacion>('cotizaciones', id);
export const orderQuery = (id: number) => one<Trabajo>('trabajos', id);

/** The quotes of a client. */
export const quotesOf = (client: number) => ({
  ...allQuotes,
  select: (quotes: Cotizacion[]) => quotes.filter(({ cliente_id }) => cliente_id === client),
});

/** The orders made for a client, or from a quote. */
export const ordersOf = (field: 'cliente_id' | 'cotizacion_id', id: number) => ({
  ...allOrders,
  select: (orders: Trabajo[]) => orders.filter((order) => order[field] === id),
});

/** The payments of an order. */
export const paymentsOf = (order: number) => ({
  ...allPayments,
  select: (payments: Cobro[]) => payments.filter(({ trabajo_id }) => trabajo_id === order),
});

/**
 * After a change, here or elsewhere: all that the workshop's screens hold. Resolves once what is on screen
 * is read again.
 */
export const refreshWorkshop = (cache: QueryClient): Promise<void> =>
  cache.invalidateQueries({ queryKey: ['taller'] });

/** The same for what belongs to its clients alone. */
export const refreshClients = (cache: QueryClient): Promise<void> =>
  cache.invalidateQueries({ queryKey: ['taller', 'clientes'] });
