import type { Material } from '@/workshop/business/inventory';
import type { Cotizacion, Gasto } from '@/workshop/records/types';

import { day, daysBetween } from '../clock';
import { luckOf } from '../luck';
import type { Own } from '../types';
import { taller, workday } from './sales';
import { BILLS, MATERIALS } from './stock';

/**
 * Generates the workshop's expenses, newest first: monthly bills, and the cloth for accepted
 * quotes.
 */
export function makeExpenses({ quotes }: { quotes: Cotizacion[] }) {
  const bills = Array.from({ length: 730 }, (_, age) => day(-age)).flatMap((fecha) =>
    BILLS.filter(([date]) => date === Number(fecha.slice(8))).map(([, concepto, low, high]) => {
      const monto = Math.round(luckOf(`${concepto}-${fecha.slice(0, 7)}`).between(low, high));
      return { concepto, monto, fecha };
    }),
  );
  const cloth = quotes
    .filter(({ estado }) => estado === 'aceptada')
    .map(({ items, valida_hasta }) => {
      const { descripcion, cantidad, precio } = items![1]!;
      const concepto = `${descripcion.replace(', por metro', '')}, ${cantidad} m`;
      // The cloth is bought 5 days after the quote was written, which is 30 days before it expires.
      const bought = daysBetween(day(), valida_hasta!) - 25;
      return {
        concepto,
        monto: Math.round(cantidad * precio * 0.62),
        fecha: workday(Math.min(0, bought)),
      };
    });
  return [...bills, ...cloth]
    .sort((a, b) => (a.fecha < b.fecha ? -1 : 1))
    .map((expense, i): Own<Gasto> => ({ id: 8001 + i, taller, ...expense }))
    .reverse();
}

/** Generates the workshop's stock of materials. Some are low and one has run out. */
export const makeStock = () =>
  MATERIALS.map(([color, unit, price_per_unit, usual], i): Material => {
    const share = i === 10 ? 0 : i % 6 === 4 ? 0.06 : luckOf(color).between(0.4, 1.2);
    const stock = unit === 'metro' ? Math.round(usual * share * 2) / 2 : Math.ceil(usual * share);
    return { id: 901 + i, workstation_id: taller, color, unit, price_per_unit, stock, status: 1 };
  });
