import { day } from '../../clock';
import type { Ctx } from '../../types';

const DAYS: Record<string, number> = { dia: 1, semana: 7, mes: 30, ano: 365 };

/** The first day of the period that the query names, which ends today; none for all of time. */
export function periodStart(c: Ctx): string | undefined {
  const days = DAYS[c.req.query('periodo') ?? ''];
  return days ? day(1 - days, c.get('account').preferences.zona_horaria) : undefined;
}

export const sumOf = (rows: { monto: number | string | null }[]) =>
  rows.reduce((sum, { monto }) => sum + Number(monto), 0);
