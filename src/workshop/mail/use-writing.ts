import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { newsRead } from '@/core/api/news';
import { askToConfirm, showAlert } from '@/core/device/dialogs';
import { randomId } from '@/core/device/random-id';
import { useDraft } from '@/core/session/use-draft';

import { fitTogether, pickAttachments } from './attachments';
import type { AnswerMode } from './message-draft';
import { answerTo, isChanged, NOTHING_WRITTEN, outgoing, type Writing } from './outgoing';
import { NotAccepted, sendMail } from './send-mail';
import type { Buzon, MensajeCorreo } from './types';
import { useMailWords } from './words';

/**
 * The mail being written. Each reply or forward has its own draft, and so has a new mail; a draft
 * is restored when the user returns to it.
 */
export function useWriting(onSent: () => void) {
  const { t } = useMailWords();
  const [{ place, start }, setSubject] = useState({ place: 'mail', start: NOTHING_WRITTEN });
  const { draft, setDraft, sending, failure, send, clear } = useDraft<Writing>(place, start);

  // Calls `onSent` when the open draft has been sent, even if the user left and came back
  // meanwhile.
  const leaving = useRef<string>(undefined);
  const followSending = useEffectEvent(() => {
    if (leaving.current === place && !sending && !failure) onSent();
    leaving.current = sending ? place : undefined;
  });
  useEffect(() => followSending(), [place, sending, failure]);

  return {
    place,
    draft,
    sending,
    change: (fields: Partial<Writing>) => setDraft((before) => ({ ...before, ...fields })),

    /** Starts a new mail from the mailbox `from`, whichever mailbox is viewed later. */
    start: (from: number) => setSubject({ place: 'mail', start: { ...NOTHING_WRITTEN, from } }),
    answer: (message: MensajeCorreo, mode: AnswerMode, mailboxes: Buzon[] = []) =>
      setSubject({
        place: `mail ${mode} ${message.id}`,
        start: answerTo(message, mode, mailboxes, t),
      }),

    attach: async (kind: 'pictures' | 'files') => {
      const files = [...draft.attachments, ...(await pickAttachments(kind))];
      if (fitTogether(files)) return setDraft((before) => ({ ...before, attachments: files }));
      showAlert(
        t('Adjuntos demasiado grandes'),
        t('Máximo 5 archivos, 5 MB por archivo y 6 MB en total.'),
      );
    },

    /**
     * Sends the draft, and throws if that fails. `known` are the messages already in the mailboxes.
     */
    send: async (mailbox: number, known: MensajeCorreo[]) => {
      setDraft((now) => ({ ...now, attempt: outgoing(now, mailbox, randomId) }));
      const reason = await send(async ({ attempt }) => {
        await sendMail(attempt!, known);
        await newsRead();
      });
      if (reason instanceof NotAccepted) {
        showAlert(t('Envío en revisión'), t('No se reenviará para evitar duplicados.'));
      } else if (reason) throw reason;
    },

    /** Asks whether to keep an edited draft. */
    close: async () => {
      if (!isChanged(draft, start)) return;
      const isGivenUp = await askToConfirm({
        title: t('¿Conservar lo que escribiste?'),
        message: t('Estará aquí cuando vuelvas a este correo.'),
        action: t('Descartar'),
        cancel: t('Conservar'),
        destructive: true,
      });
      if (isGivenUp) clear();
    },
  };
}
