import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { askToConfirm, showAlert } from '@/core/device/dialogs';
import { randomId } from '@/core/device/random-id';
import { useDraft } from '@/core/session/use-draft';

import { fitTogether, pickAttachments } from './attachments';
import { correo } from './correo';
import type { AnswerMode } from './message-draft';
import { answerTo, isChanged, NOTHING_WRITTEN, outgoing, type Writing } from './outgoing';
import type { Buzon, MensajeCorreo } from './types';

/** What the server says of a message that it will bring on its way. */
const ACCEPTED = ['sent', 'queued', 'sending'];

class NotAccepted extends Error {}

/**
 * The mail that is being written. Each answer to a message has a draft of its own, and so has the one
 * that answers nothing: it is there again when the person comes back to it.
 */
export function useWriting(onSent: () => void) {
  const [{ place, start }, setSubject] = useState({ place: 'mail', start: NOTHING_WRITTEN });
  const { draft, setDraft, sending, failure, send, clear } = useDraft<Writing>(place, start);

  // Somebody who left while it was being sent may be looking at it again.
  const leaving = useRef<string>(undefined);
  const followSending = useEffectEvent(() => {
    if (leaving.current === place && !sending && !failure) onSent();
    leaving.current = sending ? place : undefined;
  });
  useEffect(() => followSending(), [place, sending, failure]);

  return {
    draft,
    sending,
    change: (fields: Partial<Writing>) => setDraft((before) => ({ ...before, ...fields })),

    start: () => setSubject({ place: 'mail', start: NOTHING_WRITTEN }),
    answer: (message: MensajeCorreo, mode: AnswerMode, mailboxes: Buzon[] = []) =>
      setSubject({
        place: `mail ${mode} ${message.id}`,
        start: answerTo(message, mode, mailboxes),
      }),

    attach: async (kind: 'pictures' | 'files') => {
      const files = [...draft.attachments, ...(await pickAttachments(kind))];
      if (fitTogether(files)) return setDraft((before) => ({ ...before, attachments: files }));
      showAlert(
        'Adjuntos demasiado grandes',
        'Máximo 5 archivos, 5 MB por archivo y 6 MB en total.',
      );
    },

    /** Fails when no answer tells what became of it. */
    send: async (mailbox: number, afterwards: () => Promise<unknown>) => {
      const attempt = outgoing(draft, mailbox, randomId);
      setDraft((before) => ({ ...before, attempt }));
      const failure = await send(async () => {
        const { status } = await correo.enviar(attempt);
        if (!ACCEPTED.includes(status)) throw new NotAccepted();
        await afterwards();
      });
      if (failure instanceof NotAccepted) {
        showAlert('Envío en revisión', 'No se reenviará para evitar duplicados.');
      } else if (failure) throw failure;
    },

    /** Asks what is to become of a mail that isn't finished. */
    close: async () => {
      if (!isChanged(draft, start)) return;
      const isGivenUp = await askToConfirm({
        title: '¿Conservar lo que escribiste?',
        message: 'Estará aquí cuando vuelvas a este correo.',
        action: 'Descartar',
        cancel: 'Conservar',
        destructive: true,
      });
      if (isGivenUp) clear();
    },
  };
}
