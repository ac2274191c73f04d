/*
 * Checks which statuses become filter chips, their order and their counts.
 */
import { readStatusCounts, statusChips } from './status-chips';

const statuses = [
  { id: 3, name: 'Manufacturing', group: 'order', position: 3 },
  { id: 8, name: 'Sent', group: 'estimate', position: 0 },
  { id: 4, name: 'On Hold', label: 'Waiting' },
  { id: 1, name: 'Design', group: 'order', position: 1 },
];

test('the list is narrowed down to any status that an order can have', () => {
  const counts = readStatusCounts({ data: { all: 9, statuses: { 1: 2, 3: { count: '7' } } } });
  // The estimate status is left out. A missing position counts as 0, so 'Waiting' comes before
  // positions 1 and 3, and its missing count is shown as 0.
  expect(statusChips(statuses, counts).map(({ label, count }) => [label, count])).toEqual([
    ['All', 9],
    ['Waiting', 0],
    ['Design', 2],
    ['Manufacturing', 7],
  ]);
  // toEqual ignores undefined properties, so the chip's undefined count passes.
  expect(statusChips([], null)).toEqual([{ key: 'all', label: 'All' }]);
});
