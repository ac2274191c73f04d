/*
 * Tests the chat over HTTP against one server that all the tests share, so what one test sends or
 * switches on is still there for the next. Requests go through `chat`, and the results are
 * compared with the state in `server.world`.
 */
import axios from 'axios';

import { startStandIn, type StandIn } from '../../stand-in';
import { visitor } from '../../testing';

let server: StandIn;
beforeAll(async () => {
  server = await startStandIn({ webRoot: '.' });
});
afterAll(() => server.close());

const chat = () => visitor(server, 'dana');

test('a long chat comes page by page, each message once', async () => {
  const seen = new Set<number>();
  // The cursor starts as null, and each answer gives the one for the next request, until it is
  // null again.
  let before_id: number | null = null;
  do {
    const { data }: { data: { messages: { id: number }[]; next_before_id: number | null } } =
      await chat().get('/admin/chat/group/63/messages', { params: { before_id, limit: 100 } });
    for (const { id } of data.messages) seen.add(id);
    before_id = data.next_before_id;
  } while (before_id);
  const all = server.world.chat.messages.filter(({ chat_group_id }) => chat_group_id === 63);
  // Without this lower bound the next check would also pass for an empty chat. With pages of 100,
  // 5000 messages take 50 requests.
  expect(all.length).toBeGreaterThanOrEqual(5000);
  expect(seen.size).toBe(all.length);
});

test('a file that was sent opens again, whole and in parts, and a repeated send is one message', async () => {
  const { messages } = server.world.chat;
  const count = messages.length;
  // Both calls build a new form with the same `client_token`, which is what makes the second a
  // repeat and not a new message.
  const send = async () => {
    const form = new FormData();
    form.append('message', '');
    form.append('client_token', 'once');
    form.append('chat_type', 'individual');
    form.append('incoming_person_id', '105');
    form.append('attachments[]', new File(['ten inches'], 'size.txt', { type: 'text/plain' }));
    return (await chat().post('/admin/chat/send-message', form)).data.data;
  };
  const first = await send();
  expect(await send()).toEqual(first);
  expect(messages).toHaveLength(count + 1);
  const { url } = first.attachments[0];
  expect((await axios.get(url)).data).toBe('ten inches');
  // Counting from 0, byte 4 of 'ten inches' is the 'i', after 'ten' and the space.
  expect((await axios.get(url, { headers: { range: 'bytes=4-' } })).data).toBe('inches');
});

test('people read and answer when they are told to live', async () => {
  server.world.peopleReact = true;
  const heard: string[] = [];
  // The listeners are attached before the message is sent, so that no event is missed. The promise
  // resolves at the first message from 203.
  const answered = new Promise<void>((resolve) => {
    server.world.chat.news.on('typing', ({ on }) => heard.push(on ? 'types' : 'stops'));
    server.world.chat.news.on('message', ({ person_id, attachments }) => {
      heard.push(`${person_id} sends ${attachments[0]?.mime_type ?? 'a text'}`);
      if (person_id === 203) resolve();
    });
  });
  const to = { chat_type: 'individual', incoming_person_id: 203 };
  const { data } = await chat().post('/admin/chat/send-message', {
    ...to,
    message: 'Show me a picture?',
  });
  await answered;
  // 'Show me a picture?' matches the first pattern in `ANSWERS`, whose replies all carry a
  // picture, hence the SVG.
  expect(heard).toEqual(['104 sends a text', 'types', 'stops', '203 sends image/svg+xml']);
  // The response holds the message as it was when sent, so the reads are looked up in the stored
  // one.
  const sent = server.world.chat.messages.find(({ id }) => id === data.data.id);
  expect(sent?.reads).toMatchObject([{ person_id: 203 }]);
}, 15_000);
