import { mayBeDone } from '@/core/api/errors';
import { isSame } from '@/core/api/same-record';

import { correo } from './correo';
import { addressesIn } from './message-draft';
import type { MensajeCorreo, OutgoingMessage } from './types';

/** The statuses of a message that the server has accepted for delivery. */
const ACCEPTED = ['sent', 'queued', 'sending'];

/** Thrown if the server doesn't deliver the message yet, but holds it for review. */
export class NotAccepted extends Error {}

/**
 * Sends a message. If the request is unconfirmed, it counts as sent when the mailbox has a matching
 * message newer than the `known` ones.
 */
export async function sendMail(message: OutgoingMessage, known: MensajeCorreo[]): Promise<void> {
  const { status } = await correo.enviar(message).catch(async (failure) => {
    if (!mayBeDone(failure)) throw failure;
    const newest = Math.max(0, ...known.map(({ id }) => id));
    const box = await correo.ver(message.mailbox_id).catch(() => null);
    const wentOut = box?.messages.some(
      ({ id, direction, subject, body, recipient }) =>
        id > newest &&
        ACCEPTED.includes(direction) &&
        subject === message.subject &&
        // Compare the text only if it is there: the mailbox's list may lack the texts of its
        // messages.
        (!body || oneLine(body) === oneLine(message.body)) &&
        isSame(addressesIn(recipient), addressesIn(message.to)),
    );
    if (!wentOut) throw failure;
    return { status: 'sent' };
  });
  if (!ACCEPTED.includes(status)) throw new NotAccepted();
}

/** Collapses white space: the server may store other line breaks and drop trailing spaces. */
const oneLine = (text: string) => text.replace(/\s+/g, ' ').trim();
