import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { useInFront } from '@/core/navigation/use-in-front';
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
import { rereadThread, roomId, roomTarget, type Thread } from './thread';

const TYPING_PAUSE = 2000;
/**
 * How long the typing indicator stays without a new typing event, in ms. The other person's app sends
 * an event on each keystroke and on a pause, so a longer silence means a lost connection.
 */
const TYPING_SILENCE = 6000;

/** The number of open screens per chat room. The app leaves a room when the last of them closes. */
const shownRooms = new Map<string, number>();

/** Keeps an open thread up to date through the chat socket, and refetches it after a reconnect. */
export function useLiveRoom(thread: Thread, history: ChatMessage[]) {
  const { id, isGroup, me } = thread;
  const [live, setLive] = useState({ arrivals: [] as ChatMessage[], reads: {} as ReadOverlay });
  const [peerTyping, setPeerTyping] = useState(false);
  const silence = useRef<ReturnType<typeof setTimeout>>(undefined);
  const pause = useRef<ReturnType<typeof setTimeout>>(undefined);
  const messages = serverMessages(history, live.arrivals);

  // Mark messages as read only while the thread is in front.
  const inFront = useInFront();
  const newest = Math.max(0, ...messages.map((message) => Number(message.id) || 0));
  const [catchUps, setCatchUps] = useState(0);
  useEffect(() => {
    if (id && inFront && newest) emitMessageRead(roomTarget({ id, isGroup, me }));
  }, [id, isGroup, me, inFront, newest, catchUps]);

  const catchUp = useEffectEvent(async () => {
    await rereadThread(thread);
    setCatchUps((times) => times + 1);
  });

  const hearMessage = useEffectEvent((payload: Parameters<ChatEvents['receive_message']>[0]) => {
    const message = unwrapIncomingMessage(payload);
    if (message.id == null || !isOfThread(message, thread)) return;
    setLive((now) =>
      now.arrivals.some((arrival) => String(arrival.id) === String(message.id))
        ? now
        : { ...now, arrivals: [...now.arrivals, message] },
    );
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
  const hearStop = useEffectEvent((event: Parameters<ChatEvents['user_stopped_typing']>[0]) => {
    if (isStopHere(event, thread)) endPeerTyping();
  });

  useEffect(() => {
    if (!id) return;
    const room = { id, isGroup, me };
    const name = roomId(room);
    const join = () => joinRoom(roomTarget(room));
    join();
    shownRooms.set(name, (shownRooms.get(name) ?? 0) + 1);
    const subscriptions = [
      onChatEvent('connect', join),
      onChatEvent('registered', () => void catchUp()),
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
      const others = shownRooms.get(name)! - 1;
      shownRooms.set(name, others);
      if (!others) leaveRoom(name);
      subscriptions.forEach((unsubscribe) => unsubscribe());
      clearTimeout(silence.current);
      setPeerTyping(false);
    };
  }, [id, isGroup, me]);

  return {
    /** The thread's messages from the server, fetched or received live. */
    messages,
    reads: live.reads,
    peerTyping,
    /**
     * Call on each change of the text, to tell the others that the user is typing. The "stopped typing"
     * event follows by itself, even after unmount.
     */
    tellTyping: () => {
      if (!id) return;
      emitTyping(true, roomTarget(thread));
      clearTimeout(pause.current);
      pause.current = setTimeout(() => emitTyping(false, roomTarget(thread)), TYPING_PAUSE);
    },
    tellTypingEnded: () => emitTyping(false, roomTarget(thread)),
  };
}
