/*
 * Links Socket.IO connections to the chat data of the current `world`. Events from clients turn
 * into calls of the chat functions, while news from `world.chat.news` is passed on to the sockets
 * that it concerns. A socket first has to register a user with a token; rooms that it asks for
 * earlier are remembered and joined afterwards. `enter` replaces the world that all handlers use,
 * and the returned `people` act on that same world without a socket.
 */
import type { Server as HttpServer } from 'node:http';
import { Server, type Socket } from 'socket.io';

import { addressed } from './modules/chat/messages';
import {
  markRead,
  membersOf,
  roomOf,
  sendMessage,
  setOnline,
  setTyping,
  type Message,
  type Room,
} from './modules/chat/rooms';
import type { World } from './types';

type Target = {
  chat_type: 'group' | 'individual';
  chat_group_id?: number | string;
  incoming_person_id?: number | string;
  outgoing_person_id?: number | string;
};
/** A socket, with the id of its registered user and the rooms that it asked to join. */
type Connection = Socket & { data: { person?: number; rooms: Map<string, Room> } };

/**
 * Simulates other chat users in tests. The app gets their events as if they used phones of their
 * own.
 */
export type ChatPeople = {
  comeOnline: (person: number) => void;
  goOffline: (person: number) => void;
  type: (person: number, room: Room, typing?: boolean) => void;
  send: (person: number, room: Room, text: string) => Message;
  read: (person: number, room: Room, messageIds?: number[]) => void;
  /** The registered users, with the rooms that they have joined. */
  connected: () => { person: number; rooms: string[] }[];
  /** All requests to register a user with the chat socket, including refused ones. */
  registrations: { user_id: number; auth_token: string | null }[];
  /** Cuts every connection, as a bad network would. */
  dropConnections: () => void;
};

/**
 * Sorts the two ids so that both users arrive at the same name: 7 and 3 give `individual_3_7` from
 * either side. Sorting a copy leaves the order in `room` as it was.
 */
const roomId = (room: Room) =>
  'group' in room
    ? `chat_group_${room.group}`
    : `individual_${[...room.between].sort((a, b) => a - b).join('_')}`;

/**
 * Ids may arrive as text, and are converted so that they can be compared with numeric ids.
 */
const roomNamed = (target: Target): Room =>
  target.chat_type === 'group'
    ? { group: Number(target.chat_group_id) }
    : { between: [Number(target.outgoing_person_id), Number(target.incoming_person_id)] };

/** Converts a room to the fields that identify it in an event. `from` is the user who caused it. */
const targetOf = (room: Room, from: number): Target =>
  'group' in room
    ? { chat_type: 'group', chat_group_id: room.group }
    : {
        chat_type: 'individual',
        outgoing_person_id: from,
        incoming_person_id: room.between.find((id) => id !== from),
      };

export function startChatSocket(http: HttpServer, world: World) {
  const io = new Server(http, { transports: ['websocket'], serveClient: false });
  const connections = () => [...io.sockets.sockets.values()] as Connection[];
  // A room that holds all sockets of one user, who may be connected several times.
  const personRoom = (person: number) => `person_${person}`;

  // Turns the online users and last-seen times into a plain array and object, which can be sent as
  // JSON.
  const presenceState = () => ({
    online: [...world.chat.online],
    last_seen: Object.fromEntries(world.chat.lastSeen),
  });

  /** Joins the rooms that a socket asked for. Only registered users who are members may join. */
  const joinRooms = (socket: Connection) => {
    // Runs after each registration and each request for a room, since either can come first. Rooms
    // that can't be joined yet stay in `rooms` for the next attempt.
    const { person, rooms } = socket.data;
    for (const [id, room] of rooms) {
      if (person && membersOf(world, room).includes(person)) void socket.join(id);
    }
  };

  // Leaves out all of the user's connections, not just the one that caused the event.
  const toOthers = (person: number, room: Room) => io.to(roomId(room)).except(personRoom(person));

  /** Switches to another set of server data, and closes all connections. */
  const enter = (next: World) => {
    people.dropConnections();
    world = next;
    // Empties the array in place, so that code which already holds it sees the change.
    people.registrations.length = 0;
    next.chat.news.on('presence', (change) => io.emit('presence_update', change));
    next.chat.news.on('message', (message) => {
      const room = roomOf(message);
      const others = membersOf(next, room).filter((person) => person !== message.person_id);
      // Goes socket by socket, because the message is prepared with the host that each client
      // connected to. Sockets in the room get the message, including the sender's. The other
      // members also get a notification, even if they haven't joined the room.
      for (const socket of connections()) {
        const own = addressed(message, `http://${socket.handshake.headers.host}`);
        if (socket.rooms.has(roomId(room))) socket.emit('receive_message', own);
        if (others.some((person) => socket.rooms.has(personRoom(person)))) {
          socket.emit('new_message_notification', { message: own });
        }
      }
    });
    next.chat.news.on('typing', ({ person, room, on }) =>
      toOthers(person, room).emit(on ? 'user_typing' : 'user_stopped_typing', {
        ...targetOf(room, person),
        user_id: person,
      }),
    );
    next.chat.news.on('read', ({ person, room, at, messageIds }) =>
      toOthers(person, room).emit('message_read', {
        ...targetOf(room, person),
        user_id: person,
        read_at: at,
        message_ids: messageIds,
      }),
    );
  };

  io.on('connection', (socket: Connection) => {
    // Keeps the world in which the connection began, so that a disconnect that arrives after
    // `enter` still updates the old world.
    const entered = world;
    socket.data.rooms = new Map();
    const asPerson = (act: (person: number) => void) => {
      if (socket.data.person) act(socket.data.person);
    };

    const leave = () =>
      asPerson((person) => {
        // Cleared before the search below. Otherwise a socket that changes to another user would
        // find itself and keep the old user online.
        socket.data.person = undefined;
        if (!connections().some(({ data }) => data.person === person)) {
          entered.chat.present.delete(person);
          setOnline(entered, person, false);
        }
      });

    socket.on('register_user', ({ user_id, auth_token }) => {
      people.registrations.push({ user_id, auth_token });
      // A refused registration gets no reply, and leaves the socket as it was.
      if (world.chat.tokens.get(auth_token) !== user_id) return;
      if (socket.data.person !== user_id) {
        // Keeps the room named after the socket's own id, which Socket.IO creates for each
        // connection. `leave` needs the previous user, so it must run before `person` is replaced.
        for (const id of socket.rooms) if (id !== socket.id) void socket.leave(id);
        leave();
      }
      // Must be set before `joinRooms`, which checks the membership of this user.
      socket.data.person = user_id;
      void socket.join(personRoom(user_id));
      joinRooms(socket);
      world.chat.present.add(user_id);
      setOnline(world, user_id, true);
      socket.emit('presence_state', presenceState());
    });
    socket.on('join_room', (target: Target) => {
      const room = roomNamed(target);
      // Remembered even if joining fails, for example because no user is registered yet.
      socket.data.rooms.set(roomId(room), room);
      joinRooms(socket);
    });
    socket.on('leave_room', ({ room_id }) => {
      socket.data.rooms.delete(room_id);
      void socket.leave(room_id);
    });
    socket.on('typing_start', (target) =>
      asPerson((person) => setTyping(world, person, roomNamed(target))),
    );
    socket.on('typing_stop', (target) =>
      asPerson((person) => setTyping(world, person, roomNamed(target), false)),
    );
    socket.on('message_read', (target) =>
      asPerson((person) => markRead(world, person, roomNamed(target))),
    );
    socket.on('get_presence', () => asPerson(() => socket.emit('presence_state', presenceState())));
    socket.on('disconnect', leave);
  });

  const people: ChatPeople = {
    comeOnline: (person) => setOnline(world, person, true),
    goOffline: (person) => setOnline(world, person, false),
    type: (person, room, on) => setTyping(world, person, room, on),
    send: (person, room, text) => sendMessage(world, person, room, text),
    read: (person, room, ids) => markRead(world, person, room, ids),
    // Lists only rooms that were both requested and joined, which hides the user's own room and
    // the one named after the socket.
    connected: () =>
      connections().flatMap(({ data, rooms }) =>
        data.person
          ? [{ person: data.person, rooms: [...rooms].filter((id) => data.rooms.has(id)) }]
          : [],
      ),
    registrations: [],
    // Closes the underlying connection without a Socket.IO disconnect message, so clients take it
    // for a network failure and try to reconnect.
    dropConnections: () => connections().forEach((socket) => socket.conn.close()),
  };
  // Must come after `people` is assigned, because `enter` uses it.
  enter(world);
  // Disconnects the clients from the server side, after which they don't reconnect by themselves.
  // The HTTP server is left to the caller.
  return { people, enter, close: () => void io.disconnectSockets(true) };
}
