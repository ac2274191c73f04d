/*
 * Checks which subject, recipients and text a reply or a forward starts with.
 */
import { seedCompose } from './compose-draft';

// The search for an existing prefix is case-sensitive and specific to the mode, so `RE:` gets a
// second prefix, and so does a forwarded `Re:`.
test.each([
  ['Re: Booths', 'reply', 'Re: Booths'],
  ['RE: Booths', 'reply', 'Re: RE: Booths'],
  ['Re: Booths', 'forward', 'Fwd: Re: Booths'],
  [' ', 'reply', 'Re: No Subject'],
] as const)('%p in a %s', (subject, mode, expected) => {
  const email = { id: 3, gmail_id: 'g3', subject, from: 'Ana <ana@x.com>', body_plain: 'Hi' };
  expect(seedCompose(email, mode)).toEqual({
    mode,
    messageId: 'g3',
    to: mode === 'reply' ? ['ana@x.com'] : [],
    subject: expected,
    body: 'Hi',
  });
});

// In the second row, the quoted name contains a comma and an address, and neither may produce a
// recipient of its own.
test.each([
  [['ben@x.com'], ['ben@x.com']],
  ['"Lee, Ben <b@y.com>" <ben@x.com>, cy@x.com', ['ben@x.com', 'cy@x.com']],
  [{ name: 'Ben', email: 'ben@x.com' }, ['ben@x.com']],
  [undefined, []],
])('an answer to what the firm wrote to %j goes there, too', (to, expected) => {
  const email = { id: 3, from: 'store@corvane.com', to, labels: [{ label_id: 'SENT' }] };
  expect(seedCompose(email, 'reply').to).toEqual(expected);
});
