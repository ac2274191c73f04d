/*
 * Checks the date ranges, the order and content of the feed, and the display formats. Dates are
 * built from local parts, so the results hold in whatever time zone the tests run.
 */
import {
  formatTime,
  ofTab,
  periodRange,
  prettyStatus,
  walletFeed,
  type Period,
} from './wallet-feed';

/**
 * 9 March 2025 at 15:00, as months count from 0. `getDay()` is 0 on a Sunday, so `(0 + 6) % 7`
 * puts Monday six days back, on the 3rd.
 */
const SUNDAY = new Date(2025, 2, 9, 15);

// The month row starts from 31 January to show that a long month's last day doesn't spill over
// when the month changes.
test.each<[Period, offset: number, from: Date, to: Date, now?: Date]>([
  ['today', 0, new Date(2025, 2, 9), new Date(2025, 2, 10)],
  ['week', 0, new Date(2025, 2, 3), new Date(2025, 2, 10)],
  ['week', -1, new Date(2025, 1, 24), new Date(2025, 2, 3)],
  ['month', -1, new Date(2024, 11, 1), new Date(2025, 0, 1), new Date(2025, 0, 31)],
  ['year', -2, new Date(2023, 0, 1), new Date(2024, 0, 1)],
])('the %s %d away', (period, offset, from, to, now = SUNDAY) => {
  expect(periodRange(period, offset, now)).toEqual({ from, to });
});

test('what a wallet lists of a period', () => {
  const range = periodRange('month', 0, SUNDAY);
  const [first, next] = [range.from.toISOString(), range.to.toISOString()];
  const inside = new Date(2025, 2, 5).toISOString();
  // Order 1 lies on the inclusive start. Order 2 lies on the exclusive end and drops out, because
  // `updated_at` wins over `created_at`. Orders 4 and 5 have no usable time.
  const feed = walletFeed(
    [
      { id: 1, title: 'Frames', estimate_price: '12.50', created_at: first },
      { id: 2, updated_at: next, created_at: inside },
      { id: 3, updated_at: inside },
      { id: 4 },
      { id: 5, updated_at: '0000-00-00 00:00:00' },
    ],
    [
      { id: 1, amount: '-40', status: 'partial', balance_remaining: '', created_at: inside },
      { id: 2, amount: 40, status: 'paid', qb_doc_number: 77, txn_date: '2025-03-31' },
    ],
    range,
  );
  // `w-3` and `b-1` have the same time. The sort is stable and work orders are put in first, so
  // `w-3` stays ahead.
  expect(feed.map(({ id, title, amount }) => [id, title, amount])).toEqual([
    ['b-2', 'Payout request · #77', -40],
    ['w-3', 'Work Order #3', 0],
    ['b-1', 'Payout request', -40],
    ['w-1', 'Frames', 12.5],
  ]);
  // An empty balance is unknown, not zero.
  expect(feed[2]).toMatchObject({ balanceRemaining: null });
  // A time without a zone is read as local, and `inside` is local midnight written in UTC.
  expect(['2025-03-05 14:05:00', inside].map(formatTime)).toEqual(['2:05 PM', '12:00 AM']);
  expect(ofTab(feed, 'payouts')).toEqual([feed[0], feed[2]]);
  expect(['in_progress', 'on-hold', null].map(prettyStatus)).toEqual([
    'In Progress',
    'On-Hold',
    '',
  ]);
});
