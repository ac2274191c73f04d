/*
 * Tests that the merged inbox asks for each mailbox once and sorts messages by the moment they
 * were made, not by the text of their dates.
 */
import { answerWith } from '@/core/api/testing';

import { correo } from './correo';

const mailboxes = [1, 2, 3].map((id) => ({ id, address: `${id}@shop.example`, status: 'active' }));
const message = (id: number, created_at: string) => ({ id, created_at });
/**
 * 31 is from 11:00 UTC, the newest. Read as UTC, 21 ties with 11, so the higher id goes first.
 */
const messages: Record<number, object[]> = {
  1: [message(11, '2026-03-10T10:00:00Z')],
  2: [message(21, '2026-03-10 10:00:00'), message(22, '2026-03-10T08:00:00Z')],
  3: [message(31, '2026-03-10T12:00:00+01:00')],
};

test('all mailboxes make one inbox, the newest first', async () => {
  const asked: unknown[] = [];
  answerWith(({ params }) => {
    asked.push(params.mailbox_id);
    // The first request carries no id and gets mailbox 1, as the default.
    const { [(params.mailbox_id ?? 1) - 1]: box } = mailboxes;
    return { data: { ...box, mailboxes, messages: messages[box!.id] } };
  });
  const inbox = await correo.todos();
  expect(asked).toEqual([undefined, 2, 3]);
  expect(inbox.address).toBe('1@shop.example');
  expect(inbox.messages.map(({ id }) => id)).toEqual([31, 21, 11, 22]);
  expect(inbox.messages[0]).toMatchObject({ mailbox_id: 3, mailbox_address: '3@shop.example' });

  answerWith(({ params }) => (params.mailbox_id === 3 ? 500 : { data: { id: 1, mailboxes } }));
  await expect(correo.todos()).rejects.toThrow();
});
