/*
 * Pins down the rules for order statuses, reasons for moving an order back, filter chips and the
 * documents list. The functions are called directly with plain data, so no screen or server is
 * involved.
 */
import type { FileEntry } from '@/corvane/records/files/file-records';
import type { OrderStatus } from '@/corvane/records/orders/types';

import { plainDocuments } from './plain-documents';
import { regressionReasonError } from './regression-reason';
import { readStatusCounts, statusChips } from './status-chips';
import { resolveStatusPosition } from './status-position';

/**
 * The entries aren't sorted by position. "Sent" belongs to the estimate group, and "On Hold" has
 * neither a group nor a position.
 */
const statuses: OrderStatus[] = [
  { id: 3, name: 'Manufacturing', slug: 'making', group: 'order', position: 3 },
  { id: 8, name: 'Sent', group: 'estimate', position: 0 },
  { id: 4, name: 'On Hold', label: 'Waiting' },
  { id: 1, name: 'Design', group: 'order', position: 1 },
];

// A numeric position on the status itself wins over the list, hence 7 and not 3. A position given
// as text is ignored and the id is looked up instead. Names and slugs match regardless of case,
// and the spaces around a name don't matter.
test.each<[OrderStatus | string | null, number | null]>([
  [{ id: 3, position: 7 }, 7],
  [{ id: 3, position: '7' as never }, 3],
  [{ slug: 'MAKING' }, 3],
  [{ id: 99 }, null],
  [' manufacturing ', 3],
  ['making', 3],
  ['On Hold', null],
  ['elsewhere', null],
  [' ', null],
  [null, null],
])('an order with the status %j stands at %p', (status, position) => {
  expect(resolveStatusPosition(statuses, status)).toBe(position);
});

// Length is measured after trimming: "fix" has 3 characters and fails, "wrong" has exactly 5 and
// passes, and 500 characters pass despite the spaces around them.
test.each([
  ['   ', 'A reason is required to move this order back a stage.'],
  [' fix  ', 'Give a real reason — at least 5 characters. "fix" explains nothing.'],
  ['x'.repeat(501), 'Keep it under 500 characters.'],
  [` ${'x'.repeat(500)} `, null],
  ['wrong', null],
])('the reason "%s"', (reason, problem) => {
  expect(regressionReasonError(reason)).toBe(problem);
});

test('the list is narrowed down to any status that an order can have', () => {
  // A count can be a plain number or an object whose `count` is text, so status 3 is read as 7.
  const counts = readStatusCounts({ data: { all: 9, statuses: { 1: 2, 3: { count: '7' } } } });
  // "Sent" gets no chip because it is an estimate status. "On Hold" goes by its label, counts 0
  // because the answer doesn't mention it, and comes before the statuses with a position.
  expect(statusChips(statuses, counts).map(({ label, count }) => [label, count])).toEqual([
    ['All', 9],
    ['Waiting', 0],
    ['Design', 2],
    ['Manufacturing', 7],
  ]);
  expect(statusChips([], null)).toEqual([{ key: 'all', label: 'All' }]);
});

test('documents with a tab of their own are left out', () => {
  const named = (name: string, source?: string): FileEntry => ({ name, source });
  const hidden = [
    named('O-12.pdf'),
    named('q-7.pdf'),
    named('R-3.PDF'),
    named('P-1.pdf'),
    named('Deposit.pdf', 'Invoice'),
    named('Paid.pdf', 'receipt'),
    named('Offer.pdf', 'Proposal'),
    named(' booths FOR lumen.pdf '),
  ];
  // A suffix after the number keeps a file in the list: "O-12.pdf" is hidden but "O-12-rev.pdf" is
  // shown.
  const shown = [named('O-12-rev.pdf'), named('Quote.pdf')];
  expect(plainDocuments([...hidden, ...shown], 'Booths for Lumen.pdf')).toEqual(shown);
  expect(plainDocuments([named('')], '')).toHaveLength(1);
});
