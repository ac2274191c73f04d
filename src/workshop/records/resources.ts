import { recordIn, dataOf, fieldsOf, recordsOf } from '@/core/api/answers';
import { carryOut, deleteRecord } from '@/core/api/carry-out';
import type { Stored } from '@/core/api/change-record';
import { api } from '@/core/api/client';
import type { Making } from '@/core/api/make-once';
import { tellNews } from '@/core/api/news';
import { path } from '@/core/api/path';
import { isSame } from '@/core/api/same-record';
import { putFirst, putRecord } from '@/core/query/put-record';
import { queryClient } from '@/core/query/query-client';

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
export const trabajos = resource<Trabajo>(
  'trabajos',
  'estado',
  (order) => [order.titulo, dinero(order.precio), order.fecha_entrega?.slice(0, 10)],
  // The list of payments depends on the orders. So it is marked stale when an order is created or
  // deleted, or changes its status.
  () =>
    queryClient.invalidateQueries({
      queryKey: ['taller', 'cobros'],
      exact: true,
      refetchType: 'none',
    }),
);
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
    const totals = recordIn<ResumenCobros>(data);
    return {
      pendiente: Number(totals.pendiente ?? 0),
      cobrado: Number(totals.cobrado ?? 0),
      desde: totals.desde,
      hasta: totals.hasta,
    };
  },
};

/** Requests to the firm for design work. They can be created and deleted, but not edited. */
export const disenos = {
  listar: () => allPages<PedidoDiseno>('disenos'),
  pedir: (request: NuevoPedidoDiseno): Promise<PedidoDiseno> =>
    createOnce({
      family: ['taller', 'disenos'],
      sent: request,
      make: async () => {
        const { data } = await api.post('/taller/disenos', await formOf(request), {
          // A long timeout, in ms: photos upload slowly on a poor connection.
          timeout: 90_000,
        });
        return recordIn<PedidoDiseno>(data);
      },
      list: disenos.listar,
      inWords: ({ pieza, notas }) => [pieza, notas],
    }),
  borrar: (id: number) => deleteRecord(path`/taller/disenos/${id}`),
};

/**
 * The operations that the workshop's resources share. `filter` is the name of the server's filter
 * parameter, and `inWords` describes a record to the user. Complete lists are slow to fetch, so
 * records that are written or fetched singly are put into the cached lists. `moved` is called after
 * a creation, a deletion or a change of status, to invalidate dependent data.
 */
function resource<Row extends { id: number }>(
  name: string,
  filter: string,
  inWords: Making<Row>['inWords'],
  moved?: () => unknown,
) {
  const family = ['taller', name];
  const addressOf = (id: number) => path`/taller/${name}/${id}`;
  const show = (row: Row): Row => {
    putRecord<Row>(family, row.id, (before) => ({ ...before, ...row }));
    return row;
  };
  const read = async (id: number, signal?: AbortSignal) =>
    dataOf<Row>((await api.get(addressOf(id), { signal })).data);
  const change = async (id: number, body: object): Promise<Row> => {
    const { data } = await api.put(addressOf(id), body);
    if ('estado' in body) void moved?.();
    return show({ ...recordIn<Row>(data), id });
  };
  return {
    /**
     * Fetches one record and updates the cached lists with it. An aborted fetch updates nothing.
     */
    ver: async (id: number, signal?: AbortSignal) => {
      const row = await read(id, signal);
      // If the record's status was changed elsewhere, refetch other records, too. For example, a
      // client who accepts a quote creates an order.
      putRecord<Row>(family, id, (before) => {
        if (fieldsOf(before).estado !== fieldsOf(row).estado) tellNews(true);
        return { ...before, ...row };
      });
      return row;
    },
    listar: (value?: string | null) => allPages<Row>(name, value ? { [filter]: value } : {}),
    crear: async (body: object): Promise<Row> => {
      const made = await createOnce({
        family,
        sent: body,
        make: async () => {
          const { data } = await api.post(path`/taller/${name}`, body);
          return recordIn<Row>(data);
        },
        list: () => allPages<Row>(name),
        inWords,
        correct: ({ id }) => change(id, body),
      });
      putFirst(family, made);
      void moved?.();
      return made;
    },
    /**
     * Updates only the given fields. If the response is lost, fetches the record to see whether it
     * was saved.
     */
    actualizar: (id: number, body: object) =>
      carryOut(
        addressOf(id),
        () => change(id, body),
        (now) => isSame(recordIn(now), body),
      ),
    borrar: async (id: number): Promise<void> => {
      await deleteRecord(addressOf(id));
      putRecord(family, id, () => null);
      void moved?.();
    },
    /**
     * Reads and writes one record for a form. Pass `find` if no endpoint returns the single record.
     */
    record: <Form extends object>(
      id: number,
      formOf: (row: Row) => Form,
      bodyOf: (form: Form) => object,
      find: () => Promise<Row | undefined> = () => read(id),
    ): Stored<Form> => ({
      name: addressOf(id),
      read: async () => {
        const row = await find();
        return row && formOf(row);
      },
      write: (form) => change(id, bodyOf(form)),
    }),
  };
}

/**
 * How many pages are fetched in parallel: faster than one by one, and other requests still get
 * through.
 */
const AT_ONCE = 4;

/** Fetches all pages of a resource, in the server's order. Throws if any page fails. */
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
