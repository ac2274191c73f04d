import { parseServerDate } from '@/core/dates/server-date';

import type { BandejaCorreo, MensajeCorreo } from './types';

/** The messages of all mailboxes in one, the newest first. All else it tells is of the first. */
export function mergeInboxes(boxes: [BandejaCorreo, ...BandejaCorreo[]]): BandejaCorreo {
  const messages = boxes.flatMap(({ id, address, messages: own }) =>
    own.map((message) => ({
      ...message,
      mailbox_id: id,
      ...(address ? { mailbox_address: address } : {}),
    })),
  );
  return { ...boxes[0], messages: messages.sort(newestFirst) };
}

function newestFirst(a: MensajeCorreo, b: MensajeCorreo): number {
  const [of, than] = [a, b].map(({ created_at }) => parseServerDate(created_at)?.getTime());
  return (of !== undefined && than !== undefined && than - of) || b.id - a.id;
}
