import { seedCompose } from './compose-draft';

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
