import { recordsOf } from '@/core/api/answers';
import { api } from '@/core/api/client';
import { httpStatus } from '@/core/api/errors';
import type { Making } from '@/core/api/make-once';
import { path } from '@/core/api/path';

import { createOnce } from './create-once';
import { formOf, type NuevoPedidoDiseno } from './design-request';
import { dinero } from './money';
import type { Cita, Cliente, Cobro, Cotizacion, Gasto, PedidoDiseno, Trabajo } from './types';

export const clientes = resource<Cliente>('clientes', 'q', (client) => [
  client.nombre,
  client.empresa,
  client.telefono,
  client.email,
]);
export const cotizaciones = resource<Cotizacion>('cotizaciones', 'estado', (quote) => [
  quote.titulo,
  dinero(quote.total),
]);
export const trabajos = resource<Trabajo>('trabajos', 'estado', (order) => [
  order.titulo,
  dinero(order.precio),
  order.fecha_entrega?.slice(0, 10),
]);
export const citas = resource<Cita>('citas', 'desde', ({ title }) => [title]);

export const gastos = resource<Gasto>('gastos', 'periodo', (expense) => [
  expense.concepto,
  dinero(expense.monto),
  expense.fecha?.slice(0, 10),
]);

type ResumenCobros = {
  pendiente: number;
  cobrado: number;
  desde?: string | null;
  hasta?: string | null;
};

export const cobros = {
  ...resource<Cobro>('cobros', 'estado', (payment) => [
    payment.notas,
    dinero(payment.monto),
    payment.pagado_en?.slice(0, 10),
  ]),
  resumen: async (params?: Record<string, string>): Promise<ResumenCobros> => {
    const { data } = await api.get('/taller/cobros/resumen', { params });
    const totals = data?.data ?? {};
    return {
      pendiente: Number(totals.pendiente ?? 0),
      cobrado: Number(totals.cobrado ?? 0),
      desde: totals.desde,
      hasta: totals.hasta,
    };
  },
};

/** Requests for design work: sent and dropped, never changed. */
export const disenos = {
  listar: () => allPages<PedidoDiseno>('disenos'),
  pedir: (request: NuevoPedidoDiseno): Promise<PedidoDiseno> =>
    createOnce({
      family: ['taller', 'disenos'],
      body: request,
      send: async () => {
        const { data } = await api.post('/taller/disenos', await formOf(request), {
          // Photos over a slow connection take their time.
          timeout: 90_000,
        });
        return data?.data;
      },
      list: disenos.listar,
      inWords: ({ pieza, notas }) => [pieza, notas],
    }),
  borrar: (id: number) => remove('disenos', id),
};

/**
 * The operations that the workshop's resources share. `filter` is how the server calls its filter, and
 * `inWords` what a person knows a record by.
 */
function resource<Row extends { id: number }>(
  name: string,
  filter: string,
  inWords: Making<Row>['inWords'],
) {
  const change = async (id: number, body: object): Promise<Row> => {
    const { data } = await api.put(path`/taller/${name}/${id}`, body);
    return data?.data ?? data;
  };
  return {
    listar: (value?: string | null) => allPages<Row>(name, value ? { [filter]: value } : {}),
    crear: (body: object): Promise<Row> =>
      createOnce({
        family: ['taller', name],
        body,
        send: async () => {
          const { data } = await api.post(path`/taller/${name}`, body);
          return data?.data ?? data;
        },
        list: () => allPages<Row>(name),
        inWords,
        correct: ({ id }) => change(id, body),
      }),
    actualizar: change,
    borrar: (id: number) => remove(name, id),
  };
}

async function remove(name: string, id: number): Promise<void> {
  try {
    await api.delete(path`/taller/${name}/${id}`);
  } catch (failure) {
    // Another device, or an answer that got lost, was quicker: it is gone, as was wanted.
    if (httpStatus(failure) !== 404) throw failure;
  }
}

/** So many pages are read side by side: much sooner than one by one, and others still get through. */
const AT_ONCE = 4;

/** Every row of a resource, in the server's order. A page that fails fails the whole. */
async function allPages<Row extends object>(
  name: string,
  filter: Record<string, string> = {},
): Promise<Row[]> {
  let last = 1;
  const readPage = async (page: number): Promise<Row[]> => {
    const { data } = await api.get(path`/taller/${name}`, {
      params: { per_page: 100, ...filter, page },
    });
    if (!Array.isArray(data?.data)) throw new Error('Respuesta de lista inválida');
    last = Number(data.meta?.last_page ?? 1);
    return recordsOf(data.data);
  };

  const pages = [await readPage(1)];
  while (pages.length < last) {
    const next = Array.from({ length: Math.min(AT_ONCE, last - pages.length) }, (_, i) =>
      readPage(pages.length + 1 + i),
    );
    pages.push(...(await Promise.all(next)));
  }
  return pages.flat();
}
