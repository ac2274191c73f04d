/*
 * Keeps the texts of a thread that the server has not yet shown back. A new text is listed first,
 * then posted as form data, after which the thread is read again. When `fromServer` changes, the
 * effect matches its messages against the listed ones. Undelivered texts stand before the ones
 * still being sent in `pending`, and can be retried.
 */
import { useEffect, useState } from 'react';

import { showAlert } from '@/core/device/dialogs';
import { postQuietly } from '@/corvane/kit/data/post-quietly';
import type { ChatMessage } from '@/corvane/kit/messaging/records';
import { newClientToken, serverCopyMatcher } from '@/corvane/kit/messaging/server-copy';
import { useOptimisticSend } from '@/corvane/kit/messaging/use-optimistic-send';
import { useUndelivered } from '@/corvane/kit/messaging/use-undelivered';
import { messageSenderId } from '@/corvane/records/team-chat/senders';
import { sendingTime } from '@/corvane/records/team-chat/shown-messages';
import {
  appendTarget,
  rereadThread,
  SEND_PATH,
  type Thread,
} from '@/corvane/records/team-chat/thread';

type Options = {
  thread: Thread;
  fromServer: ChatMessage[];
};

/** Sends texts, which are listed at once, and takes them off the list when the server's copies are there. */
export function useTextSending({ thread, fromServer }: Options) {
  const { id: chat, isGroup, me } = thread;
  const { optimistic, send, retry, reconcileMatched } = useOptimisticSend<ChatMessage>();
  const [lastSentTmpId, setLastSentTmpId] = useState<string | null>(null);

  useEffect(() => {
    if (!optimistic.length) return;
    // With `me` unknown no message counts as own. Without the null check, a sender id of null
    // would equal a `me` of null.
    const isOwn = (message: ChatMessage) => me !== null && messageSenderId(message) === me;
    reconcileMatched(serverCopyMatcher(fromServer, isOwn, 'message'));
  }, [optimistic, fromServer, me, reconcileMatched]);

  const { undelivered, deliver } = useUndelivered({
    place: `${isGroup ? 'group' : 'chat'} ${chat}`,
    pending: optimistic,
    fromServer,
    tell: () => showAlert('Message not delivered', 'It waits in its chat, to be sent again.'),
  });

  const post = async (message: ChatMessage) => {
    const form = new FormData();
    form.append('message', textOf(message));
    form.append('client_token', message.client_token!);
    appendTarget(form, thread);
    // A rejected post skips the reread and passes its failure on to `deliver`. The reread is not
    // awaited, so delivery counts as done once the post resolves.
    await postQuietly(SEND_PATH, form);
    void rereadThread(thread);
  };
  const sendMessage = (message: ChatMessage) =>
    send(
      (id) => {
        setLastSentTmpId(id);
        // Only the id is replaced by the one from the optimistic send. The `client_token` stays,
        // so a message sent again carries the same token.
        return { ...message, id };
      },
      () => deliver(message, post(message)),
    );

  return {
    pending: [...undelivered, ...optimistic],
    lastSentTmpId,
    sendText: (text: string) => {
      // One string serves as the first id and as the token that goes to the server.
      const token = `tmp_${newClientToken()}`;
      sendMessage({
        id: token,
        client_token: token,
        message: text,
        ...(me !== null && { person_id: me, outgoing_person_id: me }),
        created_at: sendingTime(fromServer),
      });
    },
    // A text that is still listed is retried under its own id, and any other is listed anew
    // through `sendMessage`.
    retryText: (message: ChatMessage) => {
      const id = String(message.id);
      // One of an earlier visit is no longer among those of this one.
      if (!optimistic.some(({ tmpId }) => tmpId === id)) return sendMessage(message);
      setLastSentTmpId(id);
      retry(id, () => deliver(message, post(message)));
    },
  };
}

/**
 * The posted text is trimmed, so '  hi ' goes out as 'hi', while the listed message keeps what was
 * typed. A missing text becomes an empty string.
 */
const textOf = ({ message }: ChatMessage) => (message ?? '').trim();
