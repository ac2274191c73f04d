/*
 * Keeps notices for each person in one array in the world, newest first, and serves them in pages
 * with a count of the unread ones. Sample and new notices are stored by the same function, which
 * gives them an id and times. The requests work on the signed-in person's notices only, and mark
 * one or all of them as read.
 */
import type { Aviso } from '@/community/notices/api';

import { found, pageOf, serverTime } from '../answers';
import type { Api, Ctx, World } from '../types';
import { WAITING } from './message-texts';

/** `person` says whose it is, by person id, and never leaves the server. */
export type Notice = Aviso & { person: number };
/**
 * What a caller supplies; `add` fills in the id, the person and the times.
 */
type Told = Pick<Aviso, 'tipo' | 'destino_id' | 'titulo' | 'texto'>;

/**
 * In milliseconds, to be subtracted from `Date.now()`.
 */
const DAY = 86_400_000;

/** What a workshop's owner hears of in the course of some weeks, over and over. */
const SEEN: Told[] = [
  {
    tipo: 'orden',
    destino_id: 503,
    titulo: 'Trabajo terminado',
    texto: 'El sillón orejero está listo para la entrega.',
  },
  {
    tipo: 'seguidor',
    destino_id: 112,
    titulo: 'Nuevo seguidor',
    texto: 'Lucía Arango empezó a seguirte.',
  },
  {
    tipo: 'orden',
    destino_id: 501,
    titulo: 'Presupuesto aceptado',
    texto:
      'Carolina Méndez aceptó el presupuesto del sofá de tres puestos. Ya puedes pedir la tela y apartar la fecha en la agenda.',
  },
  {
    tipo: 'aviso',
    destino_id: 0,
    titulo: 'Tu perfil está completo',
    texto: 'Los clientes de tu ciudad ya pueden encontrarte en el directorio.',
  },
  {
    tipo: 'orden',
    destino_id: 506,
    titulo: 'Entrega mañana',
    texto: 'Asientos de camioneta para Autobuses del Sur.',
  },
];

/**
 * Adds the oldest first, because each notice goes to the front. Marta's 38 repeated notices are
 * from 63.2 days (37 * 1.7 + 0.3) to 0.3 days old, and the last four are unread. The message
 * notice follows at a thirtieth of a day, 48 minutes, and is unread as well.
 */
export function seed(): Notice[] {
  const notices: Notice[] = [];
  // An old account with several pages, and one with a single notice; the others have none yet.
  for (let i = 37; i >= 0; i--)
    add(notices, 101, SEEN[i % SEEN.length]!, (i * 1.7 + 0.3) * DAY, i >= 4);
  add(notices, 102, SEEN[3]!, 9 * DAY, true);
  const [, texto = ''] = WAITING[102]!;
  const message = { tipo: 'mensaje', destino_id: 102, titulo: 'Mensaje de Tomás Rey', texto };
  add(notices, 101, message, DAY / 30);
  return notices;
}

/**
 * The id is the new length of the array, so it stays unique as long as no notice is removed. A
 * seeded notice that is read gets its creation time as its reading time.
 */
function add(notices: Notice[], person: number, told: Told, age = 0, read = false) {
  const created_at = serverTime(Date.now() - age);
  const leida_en = read ? created_at : null;
  notices.unshift({ ...told, id: notices.length + 1, person, leida_en, created_at });
}

/** Tells a person of something that has just happened. */
export const notify = ({ notices }: World, person: number, told: Told) =>
  add(notices, person, told);

const ownNotices = (c: Ctx) =>
  c.get('world').notices.filter(({ person }) => person === c.get('account').personId);

export function paths(api: Api) {
  api.get('/taller/notificaciones', (c) => {
    const own = ownNotices(c);
    const { data, meta } = pageOf(c, own);
    // Counts all of the person's notices, not just those on the page.
    const sin_leer = own.filter(({ leida_en }) => !leida_en).length;
    return c.json({
      data: data.map(({ person, ...notice }) => notice),
      meta: { ...meta, sin_leer },
    });
  });
  api.put('/taller/notificaciones/leidas', (c) => {
    // `??=` keeps the time of the first reading when a notice is marked again.
    for (const notice of ownNotices(c)) notice.leida_en ??= serverTime();
    return c.json({ success: true });
  });
  api.put('/taller/notificaciones/:id/leida', (c) => {
    // Searches the person's own notices only, so the id of someone else's notice counts as not
    // found.
    const notice = found(ownNotices(c).find(({ id }) => id === Number(c.req.param('id'))));
    notice.leida_en ??= serverTime();
    return c.json({ success: true });
  });
}
