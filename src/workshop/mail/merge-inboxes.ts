import { parseServerDate } from '@/core/dates/server-date';

import type { BandejaCorreo, MensajeCorreo } from './types';

/**
 * Merges the messages of all mailboxes, newest first. The other fields come from the first mailbox.
 */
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
