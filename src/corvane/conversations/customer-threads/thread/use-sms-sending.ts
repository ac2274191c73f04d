/*
 * Sends plain texts and returns those still pending for one pair of numbers. A new text joins the
 * optimistic list, is posted through `deliver`, and is reconciled against `fromServer` whenever
 * either list changes. Undelivered texts are shown in front of the optimistic ones, and a retry
 * takes a different path for each of the two kinds.
 */
import { useEffect, useState } from 'react';

import { showAlert } from '@/core/device/dialogs';
import { isScheduledSend } from '@/corvane/conversations/customer-threads/api';
import type { SmsMessage } from '@/corvane/conversations/customer-threads/sms-message';
import { normalizePhone } from '@/corvane/kit/format/phone-numbers';
import { newClientToken, notArrived, serverCopyMatcher } from '@/corvane/kit/messaging/server-copy';
import { useOptimisticSend } from '@/corvane/kit/messaging/use-optimistic-send';
import { useUndelivered } from '@/corvane/kit/messaging/use-undelivered';
import { sendSms, type SmsSendReply } from '@/corvane/live/phone/api';
import { describeSendFailure, isLegalBlock } from '@/corvane/live/phone/send-failure';

import type { Me } from './use-me';

type Text = { to: string; from: string; body: string };

/**
 * Matches any direction containing "out", such as `outbound-api`, in either case. An entry without
 * a direction doesn't count as sent.
 */
const isSent = ({ direction }: SmsMessage) => !!direction?.toLowerCase().includes('out');

const mapError = (failure: unknown) => ({
  message: describeSendFailure(failure),
  retryable: !isLegalBlock(failure),
});
const mapSuccess = (reply: SmsSendReply) => ({
  scheduled: isScheduledSend(reply),
  note: reply.message,
  scheduledFor: reply.scheduled_for,
});

/**
 * Sends texts, which are listed at once, and takes them off the list when the server's copies are
 * there. `thread` names the numbers between which they go.
 */
export function useSmsSending(
  me: Me,
  fromServer: SmsMessage[],
  thread: Pick<Text, 'to' | 'from'>,
  onSent: () => void,
) {
  const { optimistic, send, retry, reconcileMatched } = useOptimisticSend<SmsMessage, SmsSendReply>(
    { mapError, mapSuccess },
  );
  const [lastSentTmpId, setLastSentTmpId] = useState<string | null>(null);
  const { undelivered, deliver } = useUndelivered({
    place: 'texts',
    pending: optimistic,
    fromServer,
    mapError,
    tell: (failure, { body }) =>
      showAlert('Message not sent', `${describeSendFailure(failure)}\n\n“${body}”`),
  });
  // Undelivered texts are matched by recipient alone, in normalized form, so they show whichever
  // company number is chosen. Optimistic ones must match both numbers exactly.
  const pending = [
    ...undelivered.filter(({ message }) => isSameNumber(message.to, thread.to)),
    // Another number's thread has texts of its own.
    ...notArrived(optimistic, fromServer).filter(
      ({ message }) => message.to === thread.to && message.from === thread.from,
    ),
  ];

  useEffect(() => {
    if (optimistic.length) reconcileMatched(serverCopyMatcher(fromServer, isSent, 'body'));
  }, [optimistic, fromServer, reconcileMatched]);

  const post = async ({ to, body, from, client_token }: SmsMessage) => {
    const reply = await sendSms(to!, body!, from!, me.id, client_token!);
    if (reply?.success) {
      onSent();
      return reply;
    }
    const message = reply?.message || 'The message could not be sent.';
    // Throwing makes a refusal take the same path as a failed request, and `onSent` isn't called.
    // The error holds the server's message both as its own and under `data`.
    throw Object.assign(new Error(message), { data: { message } });
  };
  const sendMessage = (text: SmsMessage) =>
    send(
      (id) => {
        setLastSentTmpId(id);
        // The id comes after the spread, so a resent text loses its old id for the new one.
        return { ...text, id };
      },
      () => deliver(text, post(text)),
    );

  return {
    pending,
    lastSentTmpId,
    sendText: ({ to, from, body }: Text) =>
      sendMessage({
        client_token: `tmp_${newClientToken()}`,
        from,
        to,
        body,
        direction: 'outbound',
        status: 'sending',
        created_at: new Date().toISOString(),
        admin: me,
        attachments: [],
      }),
    retryText: (text: SmsMessage) => {
      // Message ids may be numbers, while `tmpId` is compared as a string.
      const id = String(text.id);
      // One of an earlier visit goes out from the number that one has chosen now.
      if (!optimistic.some(({ tmpId }) => tmpId === id)) {
        return sendMessage({ ...text, from: thread.from });
      }
      // The text is still in the optimistic list, so its entry is reused and it keeps its own
      // `from`, even if another number is chosen now.
      setLastSentTmpId(id);
      retry(id, () => deliver(text, post(text)));
    },
  };
}

const isSameNumber = (one: string | null | undefined, other: string) =>
  normalizePhone(one) === normalizePhone(other);
