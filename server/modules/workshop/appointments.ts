/*
 * Checks and stores a workshop's appointments and serves them both as a calendar period and as
 * ordinary records. toStore is the gate for sent data: it validates the fields and then writes
 * times in one UTC format, which lets stored times be ordered as text. The calendar route picks
 * the appointments that touch a period, while ownRecords provides the general routes.
 */
import type { Cita, EstadoCita } from '@/workshop/records/types';

import { checkFields, isBlank, pageOf } from '../../answers';
import type { Books } from '../../books';
import { ownRecords, ownRows, ownWorkshop, shown, type Sent } from '../../own-records';
import type { Api } from '../../types';

export const seed = ({ appointments }: Books) => appointments;

const STATES: EstadoCita[] = ['pending', 'in_progress', 'completed'];
const LONGEST_TITLE = 255;

/**
 * Requires an explicit zone: '2026-03-10T12:00Z' passes, but '2026-03-10T12:00' does not, since
 * its moment would depend on the server's zone.
 */
const isInstant = (text: unknown) =>
  typeof text === 'string' &&
  /^\d{4}-\d\d-\d\dT.*(Z|[+-]\d\d:\d\d)$/.test(text) &&
  !!Date.parse(text);

/**
 * Intl throws on an unknown zone name, so the catch is the ordinary negative answer. The type
 * check comes first because an undefined zone would be accepted as the system's default.
 */
function isZone(timeZone: unknown) {
  try {
    return typeof timeZone === 'string' && !!new Intl.DateTimeFormat('en', { timeZone });
  } catch {
    return false;
  }
}

function toStore(sent: Sent): Omit<Cita, 'id'> {
  const { title, description, location, start_at, end_at = null } = sent;
  const { all_day = false, timezone, status = 'pending' } = sent;
  // An end equal to the start is not later. If the start cannot be read, the comparison with NaN
  // is false, so a given end is reported too.
  const endsLater = isInstant(end_at) && Date.parse(end_at) > Date.parse(start_at);
  // Must run before the conversion below, because toISOString throws on an invalid date.
  checkFields({
    title:
      (isBlank(title) && 'Escribe un título.') ||
      (title.length > LONGEST_TITLE && `El título admite ${LONGEST_TITLE} letras.`),
    start_at: !isInstant(start_at) && 'Revisa el inicio.',
    end_at: end_at !== null && !endsLater && 'Revisa el final.',
    all_day: typeof all_day !== 'boolean' && 'Di si toma todo el día.',
    timezone: !isZone(timezone) && 'Elige una zona horaria.',
    status: !STATES.includes(status) && 'Elige un estado.',
  });
  // For example, '2026-03-10T12:00-06:00' is stored as '2026-03-10T18:00:00.000Z'. An appointment
  // without an end keeps null.
  return {
    title,
    description: description ?? '',
    location: location ?? '',
    start_at: new Date(start_at).toISOString(),
    end_at: end_at && new Date(end_at).toISOString(),
    all_day,
    timezone,
    status,
  };
}

export function paths(api: Api) {
  api.get('/taller/calendario', (c) => {
    const { appointments, ownBusiness } = c.get('world');
    const { from = '', to = '' } = c.req.query();
    checkFields({
      from: !isInstant(from) && 'Falta el inicio del periodo.',
      to: !(isInstant(to) && to > from) && 'Falta el final del periodo.',
    });
    // An appointment with an end is shown if it overlaps the period: 09:00 to 11:00 appears in a
    // period from 10:00 to 12:00, but one that ends at exactly 10:00 does not. Without an end,
    // only the start counts, with from included and to excluded.
    const shownDays = ownRows(c, appointments)
      .filter(
        ({ start_at, end_at }) => start_at < to && (end_at ? end_at > from : start_at >= from),
      )
      .sort((a, b) => (a.start_at < b.start_at ? -1 : 1));
    const name = ownBusiness.get(ownWorkshop(c))?.nombre;
    const calendar = { name: name ? `Agenda de ${name}` : null };
    return c.json({ ...pageOf(c, shownDays.map(shown), 50), calendar });
  });

  // Appointments can be listed, saved and deleted under either of these two paths.
  for (const path of ['/taller/calendario/eventos', '/taller/citas']) {
    ownRecords<Cita>(api, path, {
      rows: ({ appointments }) => appointments,
      toStore,
      // Compared as text, so a bare date works as well: '2026-03-10T08:00:00.000Z' sorts after
      // '2026-03-10'.
      listed: ({ start_at }, c) => start_at >= (c.req.query('desde') ?? ''),
    });
  }
}
