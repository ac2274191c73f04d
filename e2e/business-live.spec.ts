import { goTo, newPage, signIn } from './app';
import { expect, test } from './test';

const DANA = 104;
const OWEN = 105;

/** For assertions about socket connections, which can take many seconds to close and reopen. */
const eventually = expect.configure({ timeout: 20_000 });

test('the business area is connected to the chat for as long as it is open', async ({
  page: dana,
  server,
  browser,
}) => {
  const present = () =>
    server.chat
      .connected()
      .map(({ person }) => person)
      .sort();

  const heard: string[] = [];
  dana.on('websocket', (socket) =>
    socket.on('framereceived', ({ payload }) => heard.push(String(payload))),
  );
  await signIn(dana, server, 'dana@example.com');
  await dana.goto('/negocio/4');
  await eventually.poll(present).toEqual([DANA]);

  const elsewhere = await browser.newContext({ baseURL: server.url });
  const owen = await newPage(elsewhere);
  await signIn(owen, server, 'owen@example.com');
  await owen.goto('/negocio/4');
  const news = `"presence_update",{"person_id":${OWEN},"online":true`;
  await eventually.poll(() => heard.some((frame) => frame.includes(news))).toBe(true);

  const { registrations } = server.chat;
  const before = registrations.length;
  server.chat.dropConnections();
  await eventually.poll(() => registrations.length).toBe(before + 2);
  await eventually.poll(present).toEqual([DANA, OWEN]);

  await goTo(owen, '/');
  await eventually.poll(present).toEqual([DANA]);
  await elsewhere.close();
});
