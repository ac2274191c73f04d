import type { Cita } from '@/workshop/records/types';

import { checkFields, isBlank, pageOf } from '../../answers';
import type { Books } from '../../books';
import { ownRecords, ownRows, ownWorkshop, shown, type Sent } from '../../own-records';
import type { Api } from '../../types';

export const seed = ({ appointments }: Books) => appointments;

function toStore(sent: Sent): Omit<Cita, 'id'> {
  const { title, description = '', location = '', start_at, end_at = null } = sent;
  const { all_day = false, timezone = 'UTC', status = 'pending' } = sent;
  checkFields({
    title: isBlank(title) && 'Escribe un título.',
    start_at: !Date.parse(start_at) && 'Revisa el inicio.',
    end_at: end_at !== null && !(Date.parse(end_at) > Date.parse(start_at)) && 'Revisa el final.',
  });
  return { title, description, location, start_at, end_at, all_day, timezone, status };
}

export function paths(api: Api) {
  api.get('/taller/calendario', (c) => {
    const { appointments, ownBusiness } = c.get('world');
    const [from, to] = [c.req.query('from') ?? '', c.req.query('to') ?? '9'];
    const shownDays = ownRows(c, appointments)
      .filter(({ start_at, end_at }) => start_at < to && (end_at ?? start_at) >= from)
      .sort((a, b) => (a.start_at < b.start_at ? -1 : 1));
    const calendar = { name: `Agenda de ${ownBusiness.get(ownWorkshop(c))?.nombre}` };
    return c.json({ ...pageOf(c, shownDays.map(shown), 50), calendar });
  });

  // The same entries are also known as a plain list.
  for (const path of ['/taller/calendario/eventos', '/taller/citas']) {
    ownRecords<Cita>(api, path, {
      rows: ({ appointments }) => appointments,
      toStore,
      listed: ({ start_at }, c) => start_at >= (c.req.query('desde') ?? ''),
    });
  }
}
