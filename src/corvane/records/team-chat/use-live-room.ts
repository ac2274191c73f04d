import { useEffect, useEffectEvent, useRef, useState } from 'react';

import type { ChatMessage } from '@/corvane/kit/messaging/records';
import {
  emitMessageRead,
  emitTyping,
  joinRoom,
  leaveRoom,
  onChatEvent,
} from '@/corvane/live/chat-socket/chat-socket';
import type { ChatEvents } from '@/corvane/live/chat-socket/events';
import { unwrapIncomingMessage } from '@/corvane/live/chat-socket/events';

import { isOfThread, isStopHere, isTypingHere, withReceipt } from './room-events';
import { ownMessageIds, serverMessages, type ReadOverlay } from './shown-messages';
import { roomId, roomTarget, type Thread } from './thread';

const TYPING_PAUSE = 2000;
/** Who types says so at each letter, and when they pause. Longer silence means a lost connection. */
const TYPING_SILENCE = 6000;

/** Follows an open thread as it happens. `reload` brings what was missed while there was no connection. */
export function useLiveRoom(thread: Thread, history: ChatMessage[], reload: () => void) {
  const { id, isGroup, me } = thread;
  const [live, setLive] = useState({ arrivals: [] as ChatMessage[], reads: {} as ReadOverlay });
  const [peerTyping, setPeerTyping] = useState(false);
  const silence = useRef<ReturnType<typeof setTimeout>>(undefined);
  const pause = useRef<ReturnType<typeof setTimeout>>(undefined);
  const missed = useRef(false);

  const hearConnect = useEffectEvent(() => {
    joinRoom(roomTarget(thread));
    missed.current = true;
    reload();
  });
  useEffect(() => {
    if (!missed.current) return;
    missed.current = false;
    emitMessageRead(roomTarget({ id, isGroup, me }));
  }, [history, id, isGroup, me]);

  const hearMessage = useEffectEvent((payload: Parameters<ChatEvents['receive_message']>[0]) => {
    const message = unwrapIncomingMessage(payload);
    if (message.id == null || !isOfThread(message, thread)) return;
    setLive((now) =>
      now.arrivals.some((arrival) => String(arrival.id) === String(message.id))
        ? now
        : { ...now, arrivals: [...now.arrivals, message] },
    );
    emitMessageRead(roomTarget(thread));
  });

  const hearReceipt = useEffectEvent((receipt: Parameters<ChatEvents['message_read']>[0]) =>
    setLive((now) => {
      const own = ownMessageIds(serverMessages(history, now.arrivals), me);
      const reads = withReceipt(now.reads, receipt, thread, own);
      return reads === now.reads ? now : { ...now, reads };
    }),
  );

  const endPeerTyping = () => {
    clearTimeout(silence.current);
    setPeerTyping(false);
  };
  const hearTyping = useEffectEvent((event: Parameters<ChatEvents['user_typing']>[0]) => {
    if (!isTypingHere(event, thread)) return;
    clearTimeout(silence.current);
    silence.current = setTimeout(endPeerTyping, TYPING_SILENCE);
    setPeerTyping(true);
  });
  const hearStop = useEffectEvent((event: Parameters<ChatEvents['user_typing']>[0]) => {
    if (isStopHere(event, thread)) endPeerTyping();
  });

  useEffect(() => {
    if (!id) return;
    const room = { id, isGroup, me };
    joinRoom(roomTarget(room));
    emitMessageRead(roomTarget(room));
    const subscriptions = [
      onChatEvent('connect', () => hearConnect()),
      onChatEvent('receive_message', (payload) => hearMessage(payload)),
      onChatEvent('new_message_notification', (payload) => hearMessage(payload)),
      onChatEvent('user_typing', (event) => hearTyping(event)),
      onChatEvent('user_typing_notification', (event) => hearTyping(event)),
      onChatEvent('user_stopped_typing', (event) => hearStop(event)),
      onChatEvent('user_stopped_typing_notification', (event) => hearStop(event)),
      onChatEvent('message_read', (receipt) => hearReceipt(receipt)),
      onChatEvent('messages_read_notification', (receipt) => hearReceipt(receipt)),
    ];
    return () => {
      leaveRoom(roomId(room));
      subscriptions.forEach((unsubscribe) => unsubscribe());
      clearTimeout(silence.current);
      setPeerTyping(false);
    };
  }, [id, isGroup, me]);

  return {
    /** What the server has sent of this thread, in whatever way. */
    messages: serverMessages(history, live.arrivals),
    reads: live.reads,
    peerTyping,
    /** For each change of what is being written. The pause is told even when the thread is gone. */
    tellTyping: () => {
      if (!id) return;
      emitTyping(true, roomTarget(thread));
      clearTimeout(pause.current);
      pause.current = setTimeout(() => emitTyping(false, roomTarget(thread)), TYPING_PAUSE);
    },
    tellTypingEnded: () => emitTyping(false, roomTarget(thread)),
  };
}
