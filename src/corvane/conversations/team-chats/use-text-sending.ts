import { useEffect, useState } from 'react';

import { api } from '@/core/api/client';
import { showAlert } from '@/core/device/dialogs';
import type { ChatMessage } from '@/corvane/kit/messaging/records';
import { newClientToken, serverCopyMatcher } from '@/corvane/kit/messaging/server-copy';
import { useOptimisticSend } from '@/corvane/kit/messaging/use-optimistic-send';
import { useUndelivered } from '@/corvane/kit/messaging/use-undelivered';

import { messageSenderId } from './senders';
import { sendingTime } from './shown-messages';
import { appendTarget, SEND_PATH, type Thread } from './thread';

type Options = {
  thread: Thread;
  fromServer: ChatMessage[];
  reload: () => void;
  /** Takes a text that could not be delivered before the thread was left. */
  onUndelivered: (text: string) => void;
};

/** Sends texts, which are listed at once, and takes them off the list when the server's copies are there. */
export function useTextSending({ thread, fromServer, reload, onUndelivered }: Options) {
  const { me } = thread;
  const { optimistic, send, retry, reconcileMatched } = useOptimisticSend<ChatMessage>();
  const [lastSentTmpId, setLastSentTmpId] = useState<string | null>(null);

  useEffect(() => {
    if (!optimistic.length) return;
    const isOwn = (message: ChatMessage) => me !== null && messageSenderId(message) === me;
    reconcileMatched(serverCopyMatcher(fromServer, isOwn, 'message'));
  }, [optimistic, fromServer, me, reconcileMatched]);

  const deliver = useUndelivered({
    pending: optimistic,
    fromServer,
    textOf,
    keep: onUndelivered,
    tell: () => showAlert('Message not delivered', 'It waits in its chat, to be sent again.'),
  });

  const post = async (text: string, token: string) => {
    const form = new FormData();
    form.append('message', text);
    form.append('client_token', token);
    appendTarget(form, thread);
    await api.post(SEND_PATH, form);
    reload();
  };

  return {
    pending: optimistic,
    lastSentTmpId,
    sendText: (text: string) => {
      const client_token = `tmp_${newClientToken()}`;
      send(
        (id) => {
          setLastSentTmpId(id);
          return {
            id,
            client_token,
            message: text,
            ...(me !== null && { person_id: me, outgoing_person_id: me }),
            created_at: sendingTime(fromServer),
          };
        },
        () => deliver(text, post(text, client_token)),
      );
    },
    retryText: (message: ChatMessage) => {
      const id = String(message.id);
      setLastSentTmpId(id);
      const text = textOf(message);
      retry(id, () => deliver(text, post(text, message.client_token!)));
    },
  };
}

const textOf = ({ message }: ChatMessage) => (message ?? '').trim();
