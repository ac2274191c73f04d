/*
 * Checks whom a reply, a reply to all and a forward go to, how their subject begins and how the
 * original is quoted.
 */
import { messageDraft } from './message-draft';
import type { MensajeCorreo } from './types';

/**
 * A reply to all must leave out both: the first is the recipient below, the second is in the copy
 * list.
 */
const OWN = ['hola@shop.example', 'admin@shop.example'];
/**
 * The mixed case tells the modes apart: a plain reply keeps the sender as written, a reply to all
 * yields bare addresses in lower case.
 */
const received: MensajeCorreo = {
  id: 1,
  direction: 'inbound',
  sender: 'Ana Paz <Ana@client.example>',
  recipient: 'hola@shop.example',
  cc: ['Luis@client.example', 'admin@shop.example', 'eva.p@client.example'],
  subject: 'RE: Sillas',
  body: 'Gracias',
  created_at: '2026-03-10T15:00:00Z',
};
/**
 * Two recipients in one text: the first goes to `to`, the second joins the copies.
 */
const sent = {
  ...received,
  direction: 'sent',
  sender: OWN[0]!,
  recipient: 'a@x.example, b@y.example',
};

test.each([
  ['who wrote', received, 'reply', 'Ana Paz <Ana@client.example>', '', 'RE: Sillas'],
  [
    'everybody else',
    received,
    'replyAll',
    'ana@client.example',
    'luis@client.example, eva.p@client.example',
    'RE: Sillas',
  ],
  [
    'those of a list written as text',
    { ...received, cc: '["z@client.example"]' },
    'replyAll',
    'ana@client.example',
    'z@client.example',
    'RE: Sillas',
  ],
  [
    'whom one had written to',
    sent,
    'replyAll',
    'a@x.example',
    'b@y.example, luis@client.example, eva.p@client.example',
    'RE: Sillas',
  ],
  [
    'nobody but oneself',
    { ...received, sender: OWN[1]!, cc: null },
    'replyAll',
    '',
    '',
    'RE: Sillas',
  ],
  ['somebody new', received, 'forward', '', '', 'Fwd: RE: Sillas'],
  ['somebody new, again', { ...received, subject: 'Fw: Sillas' }, 'forward', '', '', 'Fw: Sillas'],
] as const)('it goes to %s', (_, message, mode, to, cc, subject) => {
  expect(messageDraft(message as MensajeCorreo, mode, OWN)).toMatchObject({ to, cc, subject });
});

test('an answer quotes the message below two empty lines', () => {
  // Called without `t`, so the labels stay in Spanish.
  expect(messageDraft(received, 'reply').body.split('\n')).toEqual([
    '',
    '',
    '---------- Mensaje original ----------',
    'De: Ana Paz <Ana@client.example>',
    'Para: hola@shop.example',
    'Fecha: 2026-03-10T15:00:00Z',
    'Asunto: RE: Sillas',
    '',
    'Gracias',
  ]);
});
