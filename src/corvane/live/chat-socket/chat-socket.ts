import { io, type Socket } from 'socket.io-client';

import { isRecord } from '@/core/api/answers';
import { CHAT_WS_URL } from '@/core/api/roots';
import { restoreTexts } from '@/core/api/texts';

import type { ChatCalls, ChatEvents } from './events';
import type { ChatRoomTarget } from './rooms';
import { getMicroserviceToken } from './service-token';

type ChatSocket = Socket<ChatEvents, ChatCalls>;
type Handler = (...payload: never[]) => void;

/** The events that may arrive without a payload. */
const BARE: (keyof ChatEvents)[] = [
  'connect',
  'registered',
  'user_stopped_typing',
  'user_stopped_typing_notification',
];

let socket: ChatSocket | null = null;
let person: number | null = null;

/** Handlers keyed by event. They outlive a connection, and are attached to each new one. */
const handlers = new Map<string, Map<Handler, Handler>>();

export const getChatSocket = (): ChatSocket | null => socket;

/**
 * Connects to the chat server as the given user. The app has only one connection, which is reused.
 */
export function connectChatSocket(personId: number | string): ChatSocket {
  person = Number(personId);
  if (socket) {
    if (socket.connected) void register(socket);
    return socket;
  }
  const created: ChatSocket = io(CHAT_WS_URL, {
    transports: ['websocket'],
    reconnection: true,
    reconnectionAttempts: Infinity,
    reconnectionDelay: 1500,
  });
  socket = created;
  handlers.forEach((set, event) => set.forEach((handler) => attach(created, event, handler)));
  created.on('connect', () => void register(created));
  return created;
}

export function disconnectChatSocket(): void {
  socket?.disconnect();
  socket?.off();
  socket = null;
  person = null;
}

/**
 * Subscribes to an event on this connection and every later one; returns the unsubscribe function.
 * Events that lack their expected payload are ignored.
 */
export function onChatEvent<Event extends keyof ChatEvents>(
  event: Event,
  handler: ChatEvents[Event],
): () => void {
  const set = handlers.get(event) ?? new Map<Handler, Handler>();
  const hear =
    set.get(handler) ??
    ((...payload) => {
      if (!BARE.includes(event) && !isRecord(payload[0])) return;
      restoreTexts(payload[0]);
      (handler as Handler)(...payload);
    });
  handlers.set(event, set.set(handler, hear));
  if (socket) attach(socket, event, hear);
  return () => {
    if (socket) detach(socket, event, hear);
    set.delete(handler);
    if (!set.size && handlers.get(event) === set) handlers.delete(event);
  };
}

// Emits are dropped while disconnected. An open chat rejoins its room on each "connect".

export function joinRoom(target: ChatRoomTarget): void {
  if (socket?.connected) socket.emit('join_room', target);
}

export function leaveRoom(roomId: string): void {
  if (socket?.connected) socket.emit('leave_room', { room_id: roomId });
}

export function emitTyping(typing: boolean, target: ChatRoomTarget): void {
  if (!socket?.connected || person === null) return;
  socket.emit(typing ? 'typing_start' : 'typing_stop', { ...target, user_id: person });
}

export function emitMessageRead(target: ChatRoomTarget): void {
  if (!socket?.connected || person === null) return;
  socket.emit('message_read', { ...target, user_id: person, read_at: new Date().toISOString() });
}

/**
 * Registers the user with the chat server, unless the user or the socket changed while the token
 * was being fetched.
 */
async function register(on: ChatSocket): Promise<void> {
  const user_id = person;
  if (user_id === null) return;
  const auth_token = await getMicroserviceToken();
  if (on === socket && on.connected && person === user_id) {
    on.emit('register_user', { user_id, auth_token });
    handlers.get('registered')?.forEach((hear) => hear());
  }
}

/** Attaches an event handler to a socket. Detaches it first, so that it is never attached twice. */
function attach(to: ChatSocket, event: string, handler: Handler): void {
  detach(to, event, handler);
  (to as Socket).on(event, handler as () => void);
}

function detach(from: ChatSocket, event: string, handler: Handler): void {
  (from as Socket).off(event, handler as () => void);
}
