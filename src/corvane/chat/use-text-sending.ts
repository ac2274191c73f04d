import { useEffect, useState } from 'react';

import { api } from '@/core/api/client';
import { newClientToken, serverCopyMatcher } from '@/corvane/messaging/server-copy';
import { useOptimisticSend } from '@/corvane/messaging/use-optimistic-send';

import type { ChatMessage } from './records';
import { messageSenderId } from './senders';
import { sendingTime } from './shown-messages';
import { appendTarget, SEND_PATH, type Thread } from './thread';

/** Sends texts, which are listed at once, and takes them off the list when the server's copies are there. */
export function useTextSending(thread: Thread, fromServer: ChatMessage[], reload: () => void) {
  const { me } = thread;
  const { optimistic, send, retry, reconcileMatched } = useOptimisticSend<ChatMessage>();
  const [lastSentTmpId, setLastSentTmpId] = useState<string | null>(null);

  useEffect(() => {
    if (!optimistic.length) return;
    const isOwn = (message: ChatMessage) => me !== null && messageSenderId(message) === me;
    reconcileMatched(serverCopyMatcher(fromServer, isOwn, 'message'));
  }, [optimistic, fromServer, me, reconcileMatched]);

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
      const client_token = newClientToken();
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
        () => post(text, client_token),
      );
    },
    retryText: ({ id, message, client_token }: ChatMessage) => {
      setLastSentTmpId(String(id));
      retry(String(id), () => post(message!.trim(), client_token!));
    },
  };
}
