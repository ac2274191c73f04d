/*
 * Sends chat texts optimistically: a text is listed at once under a temporary entry, posted, and
 * dropped from the pending list when its copy turns up in fromServer. The client token ties the
 * two together, and it stays the same through retries. When the thread is left, texts that failed
 * go back to the caller through onUndelivered, either from the cleanup or, if the request was
 * still running, from deliver.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { api } from '@/core/api/client';
import { showAlert } from '@/core/device/dialogs';
import { newClientToken, serverCopyMatcher } from '@/corvane/messaging/server-copy';
import { useOptimisticSend } from '@/corvane/messaging/use-optimistic-send';

import type { ChatMessage } from './records';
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

  // Runs again whenever the server's list or the pending one changes, since either may be the one
  // that completes a match. While me is null, no server message counts as one's own.
  useEffect(() => {
    if (!optimistic.length) return;
    const isOwn = (message: ChatMessage) => me !== null && messageSenderId(message) === me;
    reconcileMatched(serverCopyMatcher(fromServer, isOwn, 'message'));
  }, [optimistic, fromServer, me, reconcileMatched]);

  // The list of what was sent ends with the thread, and with it the way to send it again.
  const isOpen = useRef(true);
  // As an effect event it sees the latest pending and server lists, although the effect calling it
  // is set up once with no dependencies.
  const leave = useEffectEvent(() => {
    // A request can fail on the way back after the server stored the text. Such a token is in
    // fromServer, so that text is not handed back for sending twice.
    const arrived = new Set(fromServer.map(({ client_token }) => client_token));
    for (const { status, message } of optimistic) {
      if (status === 'failed' && !arrived.has(message.client_token)) onUndelivered(textOf(message));
    }
  });
  useEffect(() => {
    // Set on setup too, because React's Strict Mode runs the cleanup and then the setup again in
    // development, which would leave the ref false.
    isOpen.current = true;
    return () => {
      isOpen.current = false;
      leave();
    };
  }, []);

  const deliver = async (text: string, token: string) => {
    try {
      await post(text, token);
    } catch (failure) {
      // A text still on its way when the thread closed was not yet 'failed', so the cleanup passed
      // it over and it is handed back here.
      if (!isOpen.current) {
        onUndelivered(text);
        showAlert('Message not delivered', 'It waits in its chat, to be sent again.');
      }
      // Rethrown so that the promise given to send or retry still rejects.
      throw failure;
    }
  };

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
      // Made outside both callbacks so that the listed message and the posted form share one
      // token.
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
        () => deliver(text, client_token),
      );
    },
    retryText: (message: ChatMessage) => {
      const id = String(message.id);
      setLastSentTmpId(id);
      // The assertion relies on the entry coming from sendText, which puts a client_token on each
      // message.
      retry(id, () => deliver(textOf(message), message.client_token!));
    },
  };
}

const textOf = ({ message }: ChatMessage) => (message ?? '').trim();
