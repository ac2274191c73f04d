/*
 * Creates, stores and serves notifications, with sample ones derived from the workshop's jobs and
 * the community's members. Small functions word an event, and one function stores it at the front
 * of a shared array, so each person's list runs from newest to oldest. Other modules add to it
 * through `notify`, as sending a direct message does. The requests read and mark the signed-in
 * person's own entries, while reading a conversation marks the matching ones through `readAlong`.
 */
import type { Aviso } from '@/core/notifications/api';
import type { Trabajo } from '@/workshop/records/types';

import { pageOf, rowById } from '../answers';
import type { Books } from '../books';
import { DAY, serverTime } from '../clock';
import type { Api, Ctx, World } from '../types';
import { seed as seedMembers, type Member } from './members';
import { WAITING } from './message-texts';

/** `person` is the recipient's person id, which isn't sent to the app. */
type Notification = Aviso & { person: number };
type Told = Pick<Aviso, 'tipo' | 'destino_id' | 'titulo' | 'texto'>;

const COMPLETE: Told = {
  tipo: 'aviso',
  destino_id: 0,
  titulo: 'Tu perfil está completo',
  texto: 'Los clientes de tu ciudad ya pueden encontrarte en el directorio.',
};

/**
 * `destino_id` is the follower's person id, not that of the person who is told.
 */
export function newFollower({ person_id, name }: Member): Told {
  const texto = `${name} empezó a seguirte.`;
  return { tipo: 'seguidor', destino_id: person_id, titulo: 'Nuevo seguidor', texto };
}

/**
 * Knows two kinds of news: a job in "en_proceso" is reported as an accepted quote, and a job in
 * any other state as finished. Callers should therefore pass only jobs for which one of the two
 * holds.
 */
export function newsOfJob(
  { id, titulo, estado, cliente_id }: Trabajo,
  { clients }: Pick<Books, 'clients'>,
): Told {
  const [news, texto] =
    estado === 'en_proceso'
      ? [
          'Cotización aceptada',
          `${clients.find((client) => client.id === cliente_id)?.nombre} aceptó la cotización: ${titulo}. Ya puedes pedir la tela y apartar la fecha en la agenda.`,
        ]
      : ['Trabajo terminado', `${titulo}: todo listo para la entrega.`];
  return { tipo: 'orden', destino_id: id, titulo: news, texto };
}

export function seed(books: Books): Notification[] {
  const notifications: Notification[] = [];
  // Marta has several pages of notifications and Tomás has one; the other members have none.
  const jobs = books.jobs.filter(({ cotizacion_id }) => cotizacion_id);
  // The profile notice comes first, then the members from the sixth on as followers, starting with
  // Rosa Elena Quiroga.
  const others = [COMPLETE, ...seedMembers().slice(5).map(newFollower)];
  // Runs from old to new and stops at the number of jobs with a `cotizacion_id`; without any such
  // job it adds nothing. Every third step takes from `others` instead of a job: i = 1 gives index
  // 0, the profile notice, i = 4 gives index 1, the first follower, and i = 37 gives index 12.
  // Entries 3 to 0 are unread.
  for (let i = Math.min(37, jobs.length - 1); i >= 0; i--) {
    const told = i % 3 === 1 ? others[(i - 1) / 3]! : newsOfJob(jobs[i]!, books);
    add(notifications, 101, told, (i * 1.7 + 0.3) * DAY, i >= 4);
  }
  add(notifications, 102, COMPLETE, 9 * DAY, true);
  // Takes the second of the waiting messages, the newer one, as the text. It is added last and so
  // ends up first in Marta's list.
  const [, texto = ''] = WAITING[102]!;
  const message = { tipo: 'mensaje', destino_id: 102, titulo: 'Mensaje de Tomás Rey', texto };
  add(notifications, 101, message, DAY / 30);
  return notifications;
}

/**
 * Must be called in order of time, since it puts each entry at the front without sorting. Ids come
 * from the array's length, so removing an entry would lead to duplicates.
 */
function add(notifications: Notification[], person: number, told: Told, age = 0, read = false) {
  const created_at = serverTime(age);
  const leida_en = read ? created_at : null;
  notifications.unshift({ ...told, id: notifications.length + 1, person, leida_en, created_at });
}

/** Adds a notification for a person. */
export const notify = ({ notifications }: World, person: number, told: Told) =>
  add(notifications, person, told);

/** Marks the notifications of a member's messages as read, after the messages were read. */
export function readAlong({ notifications }: World, person: number, writer: number) {
  for (const notification of notifications) {
    // For messages `destino_id` is the sender's person id, but for other types the same number can
    // mean a job, so the type has to be checked too.
    const isMeant = notification.tipo === 'mensaje' && notification.destino_id === writer;
    if (notification.person === person && isMeant) notification.leida_en ??= serverTime();
  }
}

const ownNotifications = (c: Ctx) =>
  c.get('world').notifications.filter(({ person }) => person === c.get('account').personId);

export function paths(api: Api) {
  api.get('/taller/notificaciones', (c) => {
    const own = ownNotifications(c);
    const { data, meta } = pageOf(c, own);
    // Taken from the whole list before paging, so the number is the same on each page.
    const sin_leer = own.filter(({ leida_en }) => !leida_en).length;
    return c.json({
      data: data.map(({ person, ...notification }) => notification),
      meta: { ...meta, sin_leer },
    });
  });
  api.put('/taller/notificaciones/leidas', (c) => {
    // The filtered list holds the stored objects themselves, so this changes the world. Entries
    // that were read earlier keep their time.
    for (const notification of ownNotifications(c)) notification.leida_en ??= serverTime();
    return c.json({ success: true });
  });
  api.put('/taller/notificaciones/:id/leida', (c) => {
    const notification = rowById(c, ownNotifications(c));
    notification.leida_en ??= serverTime();
    return c.json({ success: true });
  });
}
