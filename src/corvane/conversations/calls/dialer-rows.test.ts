/*
 * Checks how conversations and contacts become dialer rows: which duplicates go, how names are
 * ordered and what a search matches.
 */
import type { PhoneConversation } from '@/corvane/conversations/customer-threads/conversations';

import {
  filterDialerRows,
  mergeDialerRows,
  recentsFromConversations,
  rowsFromConversations,
} from './dialer-rows';

test('lists whom one can call: each number once, in order of names', () => {
  const talk = (contactPhone: string, contactName = '') =>
    ({ contactPhone, contactName }) as PhoneConversation;
  // The first two are one number in two formats, and the last has none, so two rows remain.
  // Recents keep all four.
  const conversations = [
    talk('+13125550147', 'Zoe'),
    talk('3125550147', 'Zoe again'),
    talk('3125550100'),
    talk('', 'Nobody'),
  ];
  const rows = rowsFromConversations(conversations);
  expect(rows.map(({ name }) => name)).toEqual(['(312) 555-0100', 'Zoe']);
  expect(recentsFromConversations(conversations)).toHaveLength(4);
  // The first contact repeats Zoe's number and loses to her row; the third has no number.
  const merged = mergeDialerRows(rows, [
    { id: 1, name: 'Other', phone: '1 312 555 0147' },
    { id: 2, name: 'Ben', lastname: 'Oak', phone: '5550199' },
    { id: 3, name: 'No phone' },
  ]);
  expect(merged.map(({ name }) => name)).toEqual(['(312) 555-0100', 'Ben Oak', 'Zoe']);
  const found = (text: string) => filterDialerRows(merged, text).map(({ name }) => name);
  // "x 99" is in no name, but its digits 99 are in 5550199. "x" has no digits, so only names
  // count.
  expect([found(' zO'), found('0147'), found('x 99'), found('x')]).toEqual([
    ['Zoe'],
    ['Zoe'],
    ['Ben Oak'],
    [],
  ]);
});
