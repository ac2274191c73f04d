import { mayBeDone } from '@/core/api/errors';
import { isSame } from '@/core/api/same-record';

import { correo } from './correo';
import { addressesIn } from './message-draft';
import type { MensajeCorreo, OutgoingMessage } from './types';

/** What the server says of a message that it will bring on its way. */
const ACCEPTED = ['sent', 'queued', 'sending'];

/** The server wants to look at it first. */
export class NotAccepted extends Error {}

/**
 * Sends a message. Should no answer come, the mailbox tells whether it went out all the same: then it stands
 * there after the `known` ones.
 */
export async function sendMail(message: OutgoingMessage, known: MensajeCorreo[]): Promise<void> {
  const { status } = await correo.enviar(message).catch(async (failure) => {
    if (!mayBeDone(failure)) throw failure;
    const newest = Math.max(0, ...known.map(({ id }) => id));
    const box = await correo.ver(message.mailbox_id).catch(() => null);
    const wentOut = box?.messages.some(
      ({ id, direction, subject, recipient }) =>
        id > newest &&
        ACCEPTED.includes(direction) &&
        subject === message.subject &&
        isSame(addressesIn(recipient), addressesIn(message.to)),
    );
    if (!wentOut) throw failure;
    return { status: 'sent' };
  });
  if (!ACCEPTED.includes(status)) throw new NotAccepted();
}
