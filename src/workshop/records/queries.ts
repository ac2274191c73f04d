import { queryOptions } from '@tanstack/react-query';

import { fieldsOf, OddAnswer } from '@/core/api/answers';
import { api } from '@/core/api/client';

import { clientes, cobros, cotizaciones, trabajos } from './resources';
import type { Cobro, Cotizacion, Trabajo } from './types';

const MINUTE = 60_000;

/**
 * Refetch whenever the user opens or returns to a record: clients accept and pay on a web page,
 * without this app noticing.
 */
export const ANEW = { staleTime: 0 };

/**
 * A complete list, shared by several screens and filtered on the phone. It may have dozens of
 * pages, so this phone's writes update the cache instead of refetching. It stays fresh for a minute
 * for each 300 records, and at least one minute.
 */
const complete = <Row extends object>(name: string, { listar }: { listar: () => Promise<Row[]> }) =>
  queryOptions({
    queryKey: ['taller', name],
    queryFn: () => listar(),
    staleTime: ({ state }) => Math.max(1, (state.data?.length ?? 0) / 300) * MINUTE,
    refetchOnMount: true,
    meta: { news: 'elsewhere' },
  });

export const allClients = complete('clientes', clientes);
const allQuotes = complete('cotizaciones', cotizaciones);
const allOrders = complete('trabajos', trabajos);
export const allPayments = complete('cobros', cobros);

/** The number of clients. Every page includes the total, so this fetches a page of one. */
export const clientCount = queryOptions({
  queryKey: ['taller', 'clientes', 'total'],
  queryFn: async () => {
    const { data } = await api.get('/taller/clientes', { params: { page: 1, per_page: 1 } });
    const total = Number(fieldsOf(fieldsOf(data).meta).total ?? NaN);
    if (Number.isNaN(total)) throw new OddAnswer();
    return total;
  },
});

const one = <Row extends object>(
  name: string,
  { ver }: { ver: (id: number, signal: AbortSignal) => Promise<Row> },
  id: number,
) =>
  queryOptions({
    queryKey: ['taller', name, 'detalle', id],
    queryFn: ({ signal }) => ver(id, signal),
    ...ANEW,
  });

export const clientQuery = (id: number) => one('clientes', clientes, id);
export const quoteQuery = (id: number) => one('cotizaciones', cotizaciones, id);
export const orderQuery = (id: number) => one('trabajos', trabajos, id);

/** The quotes of a client. */
export const quotesOf = (client: number) => ({
  ...allQuotes,
  ...ANEW,
  select: (quotes: Cotizacion[]) => quotes.filter(({ cliente_id }) => cliente_id === client),
});

/** The orders made for a client, or from a quote. */
export const ordersOf = (field: 'cliente_id' | 'cotizacion_id', id: number) => ({
  ...allOrders,
  ...ANEW,
  select: (orders: Trabajo[]) => orders.filter((order) => order[field] === id),
});

/** The payments of an order. */
export const paymentsOf = (order: number) => ({
  ...allPayments,
  ...ANEW,
  select: (payments: Cobro[]) => payments.filter(({ trabajo_id }) => trabajo_id === order),
});
