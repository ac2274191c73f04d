/*
 * Tests the refresh of a long conversation list against a fake `api.get` that serves slices of
 * `listed` and records each requested page size in `asked`. The sizes accumulate through the test,
 * so each expectation includes the earlier requests.
 */
import { api } from '@/core/api/client';

import type { ConversationRow } from './conversations';
import { readConversations, type Conversations } from './read-conversations';

const SHOP = '+13125550100';

/** The conversations of one number, newest first. */
let listed: ConversationRow[];
/**
 * A negative minute rolls back into the hours before: -119 gives 08:01.
 */
const written = (contactPhone: string, minute: number): ConversationRow => ({
  contactPhone,
  created_at: new Date(Date.UTC(2026, 2, 5, 10, minute)).toISOString(),
});
const asked: string[] = [];
jest.spyOn(api, 'get').mockImplementation(async (_, options) => {
  const { per_page } = options!.params as { per_page: number };
  asked.push(String(per_page));
  return {
    data: { companyContacts: listed.slice(0, per_page), total: listed.length },
  };
});
const read = (known?: Conversations) =>
  readConversations({ phones: [SHOP], search: '', perPage: 150 }, known);
const firstOf = ({ rows }: Conversations) =>
  rows.slice(0, 3).map(({ contactPhone }) => contactPhone);

test('of a long list only what can have changed is read again', async () => {
  listed = Array.from({ length: 120 }, (_, i) => written(`c${i}`, -i));
  const before = await read();
  // The row `c90` is replaced by a newer copy and one row is added, so 120 rows become 121 and
  // `c90` must not appear twice.
  listed = [written('c90', 2), written('new', 1), ...listed.filter((row) => row !== listed[90])];
  const after = await read(before);
  expect(firstOf(after)).toEqual(['c90', 'new', 'c0']);
  expect(after).toMatchObject({ total: 121, hasMore: false });
  expect(after.rows).toHaveLength(121);
  expect(asked).toEqual(['150', '50']);

  // After a long absence some may be missing in between.
  listed = [...Array.from({ length: 60 }, (_, i) => written(`late${i}`, 90 - i)), ...listed];
  // The list now has 181 rows, and its first 50 are all new. They don't overlap the known rows, so
  // a full read of 150 is expected to follow.
  expect((await read(after)).rows).toHaveLength(150);
  expect(asked).toEqual(['150', '50', '50', '150']);
});
