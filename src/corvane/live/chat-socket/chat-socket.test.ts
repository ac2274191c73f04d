/** @jest-environment node */
import { io } from 'socket.io-client';

import {
  connectChatSocket,
  disconnectChatSocket,
  emitMessageRead,
  emitTyping,
  getChatSocket,
  joinRoom,
  leaveRoom,
  onChatEvent,
} from './chat-socket';
import { unwrapIncomingMessage } from './events';
import { individualRoom, type ChatRoomTarget } from './rooms';
import { startStandIn, type StandIn } from '../../../../server/stand-in';

const DANA = 104;
const OWEN = 105;
/**
 * The chat from Dana's side: the other person is the incoming one. One id is a string and the
 * other a number.
 */
const WITH_OWEN: ChatRoomTarget = {
  chat_type: 'individual',
  incoming_person_id: String(OWEN),
  outgoing_person_id: DANA,
};

/**
 * Jest lifts `jest.mock` calls above the imports, and lets their factories refer to outer
 * variables only if the names start with "mock".
 */
const mockStored = { token: null as string | null, root: '' };
jest.mock('@/core/api/storage', () => ({ getToken: async () => mockStored.token }));
jest.mock('@/core/api/roots', () => ({
  // These are getters because the address is known only once `beforeEach` has started a server,
  // long after the modules are loaded.
  get API_ROOT() {
    return mockStored.root;
  },
  get CHAT_WS_URL() {
    return mockStored.root;
  },
}));

jest.setTimeout(20_000);

let server: StandIn;
beforeEach(async () => {
  server = await startStandIn({ webRoot: '.' });
  mockStored.root = server.url;
  signIn(`dana at ${server.url}`, 14);
});
afterEach(async () => {
  // The socket lives in a module variable. If it stayed, the next `connectChatSocket` would return
  // it, still bound to the server of the previous test.
  disconnectChatSocket();
  await server.close();
});

/**
 * The account isn't the person's id in the chat: Dana signs in with 14 but connects as 104.
 */
function signIn(token: string, account: number) {
  server.world.sessions.tokens.set(token, account);
  mockStored.token = token;
}

/**
 * Checks the condition about every 10 ms, up to 800 times, so a failure shows after some 8
 * seconds, within the limit of 20 seconds set above.
 */
async function until(holds: () => boolean) {
  for (let i = 0; i < 800 && !holds(); i += 1) await new Promise((r) => setTimeout(r, 10));
  expect(holds()).toBe(true);
}

const tokenRequests = () => server.requests.filter((r) => r.path.endsWith('microservice-token'));

test('what others do arrives, also after the connection was lost', async () => {
  const heard: string[] = [];
  // The handlers are registered before there is a socket, and `connectChatSocket` attaches them.
  // Joining on "connect" puts Dana back in the room after each reconnection.
  const stop = [
    onChatEvent('connect', () => joinRoom(WITH_OWEN)),
    onChatEvent('presence_update', ({ person_id, online }) => {
      // The presence of anyone but Owen is left out, since the lists below are compared exactly.
      if (person_id === OWEN) heard.push(`${person_id} ${online}`);
    }),
    onChatEvent('user_typing', ({ user_id }) => heard.push(`${user_id} types`)),
    onChatEvent('receive_message', (payload) =>
      heard.push(unwrapIncomingMessage(payload).message!),
    ),
  ];
  connectChatSocket(DANA);
  const inRoom = () => server.chat.connected()[0]?.rooms[0] === individualRoom(OWEN, DANA);
  await until(inRoom);

  // Drops what was heard while connecting, so that the list holds just Owen's next three actions.
  heard.length = 0;
  server.chat.comeOnline(OWEN);
  server.chat.type(OWEN, { between: [OWEN, DANA] });
  server.chat.send(OWEN, { between: [OWEN, DANA] }, 'The blue one?');
  await until(() => heard.length === 3);
  expect(heard).toEqual(['105 true', '105 types', 'The blue one?']);

  server.chat.dropConnections();
  // The loss has to be seen first. Otherwise `inRoom` could hold at once because of the old
  // connection.
  await until(() => !server.chat.connected().length);
  await until(inRoom);
  // The count covers both connections, so the second registration made no new token request.
  expect(tokenRequests()).toHaveLength(1);
  heard.length = 0;
  server.chat.send(OWEN, { between: [OWEN, DANA] }, 'Or the grey?');
  await until(() => heard.length > 0);
  expect(heard).toEqual(['Or the grey?']);

  stop.forEach((unsubscribe) => unsubscribe());
  expect(getChatSocket()!.listeners('receive_message')).toEqual([]);
});

test('others hear the typing and the reading in their rooms', async () => {
  // A plain client plays Owen, because the module under test holds one connection at a time, and
  // that is Dana's.
  const owen = io(server.url, { transports: ['websocket'], forceNew: true });
  const heard: unknown[] = [];
  owen.on('user_typing', ({ user_id }) => heard.push(`${user_id} types`));
  owen.on('message_read', ({ user_id }) => heard.push(`${user_id} has read`));
  server.world.chat.tokens.set('owen', OWEN);
  owen.emit('register_user', { user_id: OWEN, auth_token: 'owen' });
  owen.emit('join_room', { ...WITH_OWEN, incoming_person_id: DANA, outgoing_person_id: OWEN });
  connectChatSocket(DANA);
  emitTyping(true, WITH_OWEN); // Not connected yet: dropped, not queued.
  await until(() => server.chat.connected().length === 2);

  joinRoom(WITH_OWEN);
  emitMessageRead(WITH_OWEN);
  emitTyping(true, WITH_OWEN);
  await until(() => heard.length === 2);
  expect(heard).toEqual(['104 has read', '104 types']);

  // The ids are in the opposite order to `inRoom` in the first test, yet both calls must give the
  // same room id, or Dana would stay in her room and the wait below would fail.
  leaveRoom(individualRoom(DANA, OWEN));
  await until(() => server.chat.connected().some(({ rooms }) => !rooms.length));
  disconnectChatSocket();
  await until(() => server.chat.connected().length === 1);
  owen.disconnect();
});

test('a token asked for by one person never registers the next', async () => {
  // Holds back the answer to Dana's token request until `answerDana` is called, by which time Owen
  // is connected.
  const answerDana = server.hold('/api/auth/microservice-token');
  connectChatSocket(DANA);
  await until(() => tokenRequests().length === 1);
  disconnectChatSocket();

  signIn(`owen at ${server.url}`, 15);
  connectChatSocket(OWEN);
  await until(() => server.chat.connected().length === 1);
  answerDana();
  // There is no event to wait for when nothing should happen, so a fixed time gives a late
  // registration the chance to appear.
  await new Promise((resolve) => setTimeout(resolve, 400));
  expect(server.chat.connected()).toEqual([{ person: OWEN, rooms: [] }]);
  // Dana's `register` call resumes after its await, but finds another socket and another person,
  // and so emits nothing.
  expect(server.chat.registrations).toEqual([{ user_id: OWEN, auth_token: expect.any(String) }]);
});

test('without a token the person is named all the same, and the next connection asks again', async () => {
  server.fail('GET', '/api/auth/microservice-token', 500);
  connectChatSocket(DANA);
  await until(() => server.chat.registrations.length === 1);
  // A failed token request doesn't hold back the registration, which carries null in place of the
  // token.
  expect(server.chat.registrations).toEqual([{ user_id: DANA, auth_token: null }]);
  server.chat.dropConnections();
  await until(() => server.chat.connected().length === 1);
});

test.each([
  ['user_stopped_typing', 1],
  ['user_stopped_typing_notification', 1],
  ['receive_message', 0],
] as const)('%s without a payload reaches its handler %i times', (event, times) => {
  const handler = jest.fn();
  const stop = onChatEvent(event, handler);
  // Calls the attached listeners directly, without arguments, so no server event is needed. They
  // are the wrappers made by `onChatEvent`, which drop a call without a record unless the event
  // may come bare.
  for (const listener of connectChatSocket(DANA).listeners(event)) (listener as () => void)();
  stop();
  expect(handler).toHaveBeenCalledTimes(times);
});
