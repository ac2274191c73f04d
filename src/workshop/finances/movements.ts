/*
 * Translates a kind of movement and a period into the requests for their list and total, and reads
 * incomes and expenses through common helpers. The resource that `movementList` picks for the list
 * is also part of the total's query key, so the two kinds never share a cached total. Rows of both
 * types can be shown alike because the helpers first tell them apart by their shape.
 */
import { queryOptions } from '@tanstack/react-query';

import { dataOf } from '@/core/api/answers';
import { api } from '@/core/api/client';
import { paymentDay, paymentDetail } from '@/workshop/records/payments';
import { ANEW } from '@/workshop/records/queries';
import { cobros } from '@/workshop/records/resources';
import type { Cobro, Gasto } from '@/workshop/records/types';

/** Money that came in or went out. */
export type Movement = Cobro | Gasto;
/**
 * 'cobrados' is not the name of an endpoint: `movementList` translates it to 'cobros' with a
 * filter on the state.
 */
export type Kind = 'cobrados' | 'gastos';
/**
 * These values are sent to the server as `periodo`, so renaming one also changes the requests.
 */
export type Period = 'dia' | 'semana' | 'mes' | 'ano';

export const KINDS: { valor: Kind; texto: string }[] = [
  { valor: 'cobrados', texto: 'Ingresos' },
  { valor: 'gastos', texto: 'Gastos' },
];

export const PERIODS: { valor: Period; texto: string }[] = [
  { valor: 'dia', texto: 'Día' },
  { valor: 'semana', texto: 'Semana' },
  { valor: 'mes', texto: 'Mes' },
  { valor: 'ano', texto: 'Año' },
];

/** The endpoint and the query parameters for the incomes or expenses of a period. */
export function movementList(
  kind: Kind,
  periodo: Period,
): { resource: string; params: Record<string, string> } {
  return kind === 'gastos'
    ? { resource: 'gastos', params: { periodo } }
    : { resource: 'cobros', params: { periodo, estado: 'cobrado' } };
}

/** The total of a period, from the server: the phone only has part of the list. */
export const totalQuery = (kind: Kind, periodo: Period, userId: number | undefined) =>
  queryOptions({
    ...ANEW,
    queryKey: ['taller', movementList(kind, periodo).resource, 'resumen', 'total', userId, periodo],
    queryFn: async () => {
      if (kind === 'cobrados') return (await cobros.resumen({ periodo })).cobrado;
      const { data } = await api.get('/taller/gastos/resumen', { params: { periodo } });
      // A missing or null `gastado` counts as 0, and a figure sent as text becomes a number:
      // '12.50' gives 12.5.
      return Number(dataOf<{ gastado?: unknown }>(data).gastado ?? 0);
    },
    enabled: userId !== undefined,
  });

/**
 * Tests for the presence of the key and not its value, so an expense with an empty concept is
 * still an expense. This holds only as long as payments have no `concepto` of their own.
 */
export const isExpense = (movement: Movement): movement is Gasto => 'concepto' in movement;

export const movementDetail = (movement: Movement) =>
  isExpense(movement) ? movement.concepto : paymentDetail(movement);

/**
 * The first ten characters are the length of AAAA-MM-DD, so a time after the day is cut off. An
 * expense without `fecha` gives undefined.
 */
export const movementDay = (movement: Movement) =>
  isExpense(movement) ? movement.fecha?.slice(0, 10) : paymentDay(movement);
