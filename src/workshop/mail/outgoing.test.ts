/*
 * Checks that a mail keeps its request id until it is changed, and that answers to very long
 * letters stay within the limits.
 */
import { answerTo, LONGEST, outgoing, type Writing } from './outgoing';

const photo = { uri: 'file:///a.jpg', name: 'a.jpg', mimeType: 'image/jpeg', size: 9 };
/**
 * The copies mix separators and hold an empty entry and a repeated address in another case; two
 * must remain.
 */
const written: Writing = {
  to: ' ana@client.example ',
  cc: 'Luis@x.example; eva@x.example,, luis@x.example',
  subject: 'Sillas',
  body: 'Listas.\n',
  attachments: [photo],
};
/**
 * Numbers the ids, so two calls of the generator can't return the same one.
 */
let made = 0;
const press = (writing: Writing, mailbox = 1) => outgoing(writing, mailbox, () => `id ${++made}`);

test('the same mail pressed again is one message, a changed one is another', () => {
  const attempt = press(written);
  expect(attempt).toMatchObject({
    to: 'ana@client.example',
    cc: ['luis@x.example', 'eva@x.example'],
    body: 'Listas.\n',
  });
  const again = { ...written, attempt };
  expect(press(again)).toEqual(attempt);

  const others = [
    press({ ...again, to: 'eva@x.example' }),
    press({ ...again, cc: '' }),
    press({ ...again, subject: 'Sillas listas' }),
    press({ ...again, body: 'Listas' }),
    press({ ...again, attachments: [] }),
    press(again, 2),
  ].map(({ request_id }) => request_id);
  // The first id plus one for each of the six changes, the last of which is just another mailbox.
  expect(new Set([attempt.request_id, ...others]).size).toBe(7);
});

test('the longest letter can still be answered, and is passed on with its end', () => {
  const message = { id: 1, direction: 'inbound', sender: 'a@x.example', recipient: 'b@x.example' };
  const letter = { ...message, created_at: '', subject: 'a'.repeat(200), body: 'b'.repeat(20_000) };
  const { subject, body } = answerTo(letter, 'reply', []);
  expect(subject).toHaveLength(LONGEST.subject);
  // The quotation must leave more than 5000 characters for the answer itself.
  expect(body.length).toBeLessThan(LONGEST.body - 5000);

  // 18,000 characters must be forwarded with their end, while 20,000 are cut and marked.
  const passedOn = answerTo({ ...letter, body: `${'b'.repeat(18_000)} The end` }, 'forward', []);
  expect(passedOn.body).toMatch(/b The end$/);
  expect(answerTo(letter, 'forward', []).body).toMatch(/b\n\[…\]$/);
});
