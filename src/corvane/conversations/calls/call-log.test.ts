/*
 * Checks the call log's two functions with tables of cases: where selectCalls finds rows in a
 * nested answer, and which texts describeCall builds.
 */
import { describeCall, selectCalls } from './call-log';
import type { CallLogEntry } from './call-log-entry';

const rows = [{ id: 1 }];

// Four data wrappers put the rows on the fifth level, which is still searched; a fifth wrapper
// puts them out of reach. A bare array gives no calls.
test.each([
  [{ items: rows }, rows],
  [{ data: { items: rows } }, rows],
  [{ data: { data: { data: { data: { items: rows } } } } }, rows],
  [{ data: { data: { data: { data: { data: { items: rows } } } } } }, []],
  [rows, []],
  [{ data: 'none' }, []],
])('finds the calls of %j', (body, calls) => expect(selectCalls(body)).toEqual(calls));

/**
 * The numbers differ in their last digit, so a title shows which side was picked.
 */
const numbers = { from_number: '3125550101', to_number: '3125550102' };

// Each row holds the call, then the expected title, phone and details.
test.each<[CallLogEntry, string, string, string]>([
  [{ direction: 'inbound', status: 'busy', ...numbers }, '(312) 555-0101', '', 'Missed'],
  [{ direction: 'Inbound', duration: 61, ...numbers }, '(312) 555-0101', '', 'Incoming · 1m 1s'],
  [{ direction: 'outgoing', duration: '59', ...numbers }, '(312) 555-0102', '', 'Outgoing · 59s'],
  [{ status: 'Canceled', person: { name: 'Ada' } }, 'Ada', '', 'Outgoing (no answer)'],
  [{ status: 'busy', person: { lastname: 'B', phone: '12' } }, 'B', '12', 'Outgoing (busy)'],
  [{}, 'Unknown', '', 'Outgoing'],
])('describes %j', (call, title, phone, details) => {
  expect(describeCall(call)).toMatchObject({ title, phone, details });
});
