import { useEffect, useState } from 'react';

import { showAlert } from '@/core/device/dialogs';
import { newClientToken, notArrived, serverCopyMatcher } from '@/corvane/kit/messaging/server-copy';
import { useOptimisticSend } from '@/corvane/kit/messaging/use-optimistic-send';
import { useUndelivered } from '@/corvane/kit/messaging/use-undelivered';
import { isScheduledSend, sendSms, type SmsSendReply } from '@/corvane/live/phone/api';
import { describeSendFailure, isLegalBlock } from '@/corvane/live/phone/send-failure';
import type { SmsMessage } from '@/corvane/live/phone/sms-message';

import type { Sender } from './use-sender';

type Text = { to: string; from: string; body: string };

const isSent = ({ direction }: SmsMessage) => !!direction?.toLowerCase().includes('out');

/**
 * Sends texts, which are listed at once, and takes them off the list when the server's copies are
 * there. What has not gone out when the screen is left goes to `keep`, as it was written.
 */
export function useSmsSending(
  me: Sender,
  fromServer: SmsMessage[],
  thread: Pick<Text, 'to' | 'from'>,
  keep: (body: string) => void,
) {
  const { optimistic, send, retry, reconcileMatched } = useOptimisticSend<SmsMessage, SmsSendReply>(
    {
      mapError: (failure) => ({
        message: describeSendFailure(failure),
        retryable: !isLegalBlock(failure),
      }),
      mapSuccess: (reply) => ({
        scheduled: isScheduledSend(reply),
        note: reply.message,
        scheduledFor: reply.scheduled_for,
      }),
    },
  );
  const [lastSentTmpId, setLastSentTmpId] = useState<string | null>(null);
  const deliver = useUndelivered({
    pending: optimistic,
    fromServer,
    textOf,
    keep,
    tell: (failure, body) =>
      showAlert('Message not sent', `${describeSendFailure(failure)}\n\n“${body}”`),
  });
  // Another number's thread has texts of its own.
  const pending = notArrived(optimistic, fromServer).filter(
    ({ message }) => message.to === thread.to && message.from === thread.from,
  );

  useEffect(() => {
    if (optimistic.length) reconcileMatched(serverCopyMatcher(fromServer, isSent, 'body'));
  }, [optimistic, fromServer, reconcileMatched]);

  const post = async ({ to, body, from, client_token }: SmsMessage) => {
    const reply = await sendSms(to!, body!, from!, me.id, client_token!);
    if (reply?.success) return reply;
    const message = reply?.message || 'The message could not be sent.';
    throw Object.assign(new Error(message), { data: { message } });
  };

  return {
    pending,
    lastSentTmpId,
    sendText: ({ to, from, body }: Text) => {
      const text: SmsMessage = {
        client_token: `tmp_${newClientToken()}`,
        from,
        to,
        body,
        direction: 'outbound',
        status: 'sending',
        created_at: new Date().toISOString(),
        admin: me,
        attachments: [],
      };
      send(
        (id) => {
          setLastSentTmpId(id);
          return { ...text, id };
        },
        () => deliver(body, post(text)),
      );
    },
    retryText: (text: SmsMessage) => {
      setLastSentTmpId(String(text.id));
      retry(String(text.id), () => deliver(textOf(text), post(text)));
    },
  };
}

const textOf = ({ body }: SmsMessage) => body ?? '';
