import { refuse } from '../../answers';
import { day, daysAfter } from '../../clock';
import type { Ctx } from '../../types';

/** A period, given by its first and last day. Both days belong to it. */
type Period = { desde: string; hasta: string };

/** The day, week, month or year that contains a date. Weeks begin on Monday. */
export function periodAround(today: string, name: string): Period | null {
  const [year, month] = [today.slice(0, 4), today.slice(0, 7)];
  switch (name) {
    case 'dia':
      return { desde: today, hasta: today };
    case 'semana': {
      const desde = daysAfter(today, -((new Date(today).getUTCDay() + 6) % 7));
      return { desde, hasta: daysAfter(desde, 6) };
    }
    case 'mes': {
      const nextMonth = daysAfter(`${month}-01`, 31).slice(0, 7);
      return { desde: `${month}-01`, hasta: daysAfter(`${nextMonth}-01`, -1) };
    }
    case 'ano':
      return { desde: `${year}-01-01`, hasta: `${year}-12-31` };
    default:
      return null;
  }
}

/** The requested period in the user's time zone. Null for all time. */
export function askedPeriod(c: Ctx): Period | null {
  const name = c.req.query('periodo');
  if (name === undefined) return null;
  const today = day(0, c.get('account').preferences.zona_horaria);
  return periodAround(today, name) ?? refuse(422, 'Elige un período.');
}

/** Whether a date is in a period. Without a period, every date is; a missing date is in none. */
export function isWithin(period: Period | null, date: string | null | undefined): boolean {
  if (!period) return true;
  const on = date?.slice(0, 10) ?? '';
  return on >= period.desde && on <= period.hasta;
}
