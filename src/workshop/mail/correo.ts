import { dataOf, recordIn, recordsOf, rowsOf } from '@/core/api/answers';
import { carryOut, sendAgain } from '@/core/api/carry-out';
import { api, CHANGES_NOTHING } from '@/core/api/client';
import { path } from '@/core/api/path';
import { appendFile } from '@/core/device/file-part';

import { mergeInboxes } from './merge-inboxes';
import type {
  BandejaCorreo,
  Buzon,
  Disponibilidad,
  MensajeCorreo,
  OutgoingMessage,
  PedidoDominio,
  VerificacionDominio,
} from './types';

/** The timeout for sending a mail, in ms: attachments are slow on a poor connection. */
const SEND_TIMEOUT = 60_000;

/** The requests for the workshop's mail and web domain. Callers handle failures. */
export const correo = {
  /**
   * Fetches one mailbox with its messages. Without an id, this is the workshop's default mailbox.
   */
  ver: async (mailbox_id?: number): Promise<BandejaCorreo> => {
    const { data } = await api.get('taller/correo', { params: { mailbox_id } });
    const box = dataOf<BandejaCorreo>(data);
    return { ...box, mailboxes: recordsOf(box.mailboxes), messages: recordsOf(box.messages) };
  },
  /** Fetches all mailboxes and merges their messages. */
  todos: async (): Promise<BandejaCorreo> => {
    const first = await correo.ver();
    // The first answer already holds the default mailbox's messages. With mailboxes 1, 2 and 3 and
    // 1 as the default, just 2 and 3 are requested here.
    const others = (first.mailboxes ?? []).filter(({ id }) => id !== first.id);
    // `Promise.all` keeps the order of the ids and rejects if one request fails, so there is no
    // partial inbox. `first` must stay in front, since the merged inbox takes its id and address
    // from it.
    return mergeInboxes([first, ...(await Promise.all(others.map(({ id }) => correo.ver(id))))]);
  },
  leer: async (id: number, mailbox_id?: number): Promise<MensajeCorreo> => {
    const { data } = await api.get(path`taller/correo/mensajes/${id}`, { params: { mailbox_id } });
    return dataOf(data);
  },
  archivar: async (id: number): Promise<void> => {
    await sendAgain(() => api.put(path`taller/correo/mensajes/${id}/archivar`));
  },
  /** The statuses "sent", "queued" and "sending" mean that the message was accepted. */
  enviar: async (message: OutgoingMessage): Promise<{ status: string }> => {
    // The form is complete before the request starts, so if a file can't be appended, nothing is
    // posted.
    const form = await formOf(message);
    return dataOf((await api.post('taller/correo/enviar', form, { timeout: SEND_TIMEOUT })).data);
  },

  crearBuzon: async (name: string): Promise<Buzon> =>
    dataOf((await api.post('taller/correo/buzones', { name })).data),
  /** Sets the sender name of a mailbox, which recipients see next to its address. */
  nombre: async (mailbox_id: number, display_name: string): Promise<void> => {
    await sendAgain(() => api.put('taller/correo/remitente', { mailbox_id, display_name }));
  },
  avisos: async (message_emails: boolean): Promise<void> => {
    await sendAgain(() => api.put('taller/correo/preferencias', { message_emails }));
  },
  firma: async (mailbox_id: number, signature: string): Promise<void> => {
    await api.put('taller/correo/firma', { mailbox_id, signature });
  },

  dominio: async (domain: string): Promise<void> => {
    await api.put('taller/correo/dominio', { domain });
  },
  pedidos: async (): Promise<PedidoDominio[]> =>
    rowsOf((await api.get('taller/correo/dominio/pedidos')).data),
  disponibilidad: async (domain: string): Promise<Disponibilidad> =>
    dataOf(
      (await api.post('taller/correo/dominio/disponibilidad', { domain }, CHANGES_NOTHING)).data,
    ),
  // Resolves to the `data` field of the body without `dataOf`, or to undefined if there is none,
  // so callers must check the shape themselves.
  comprarDominio: async (quote_id: string, contact: object): Promise<unknown> => {
    const order = { quote_id, contact, accept_registration: true };
    return (await api.post('taller/correo/dominio/checkout', order)).data?.data;
  },
  verificacion: async (order: number): Promise<VerificacionDominio> =>
    dataOf((await api.get(confirmation(order))).data),
  reenviarVerificacion: async (
    order: number,
  ): Promise<{ already_verified: boolean; email: string }> =>
    dataOf((await api.post(confirmation(order))).data),
  // The last function counts the change as made if the address is either the pending or the
  // current one. The comparison is exact, including upper and lower case.
  corregirEmail: async (order: number, email: string): Promise<void> => {
    await carryOut(
      confirmation(order),
      () => api.put(confirmation(order), { email }),
      (now) => [recordIn(now).pending_email, recordIn(now).email].includes(email),
    );
  },
};

/**
 * GET reads the state of the verification, POST sends the mail again and PUT corrects the address.
 */
const confirmation = (order: number) => path`taller/correo/dominio/pedidos/${order}/verificacion`;

async function formOf(message: OutgoingMessage): Promise<FormData> {
  const { to, subject, body, request_id, mailbox_id, cc = [], attachments = [] } = message;
  const form = new FormData();
  for (const [field, text] of Object.entries({ to, subject, body, request_id })) {
    form.append(field, text);
  }
  // Without this check, `String` would send a missing id as the text "undefined".
  if (mailbox_id !== undefined) form.append('mailbox_id', String(mailbox_id));
  // Two addresses become two fields of the same name, and an empty list adds none.
  for (const address of cc) form.append('cc[]', address);
  for (const { uri, name, mimeType } of attachments) {
    // Awaited one by one, so the files keep their order.
    await appendFile(form, 'attachments[]', { uri, name, type: mimeType });
  }
  return form;
}
