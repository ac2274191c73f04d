/*
 * Walks the status change through its steps by hand, without a network or React, by feeding each
 * result of `nextStep` into the next call. The tests cover a step forward, a step back that needs
 * a reason, and a reason that only the server asks for.
 */
import { AxiosError, type AxiosResponse } from 'axios';

import { AT_REST, nextStep, type Move, type StatusChange } from './status-change';

const early = { id: 2, name: 'Design', position: 2 };
const late = { id: 5, name: 'Manufacturing', position: 5 };

/**
 * The rejection check looks only at Axios errors and reads the field from their response body, so
 * a plain Error would not do here.
 */
const refusal = (data: object) =>
  new AxiosError('Request failed', undefined, undefined, undefined, { data } as AxiosResponse);
const wantsReason = refusal({ message: 'Say why.', error: { field: 'regression_reason' } });
const broken = refusal({ message: 'Try later.' });

const open = nextStep(AT_REST, { type: 'open' });
/**
 * The order stands at position 3 unless told otherwise, so `late` at 5 is a step forward and
 * `early` at 2 is a step back.
 */
const choose = (now: StatusChange, target: Move['target'], from: number | null = 3) =>
  nextStep(now, { type: 'choose', target, from });
const fail = (now: StatusChange, failure: unknown) =>
  nextStep(now, { type: 'fail', move: now.sending!, failure });

test('a step forward is sent at once', () => {
  const sent = choose(open, late);
  expect(sent).toEqual({ choosing: true, explaining: null, sending: { target: late } });
  // Nothing else can be chosen meanwhile; the sheet can be closed.
  expect(choose(sent, early)).toBe(sent);
  expect(nextStep(sent, { type: 'close' })).toEqual({ ...sent, choosing: false });
  expect(fail(sent, broken)).toEqual(open);
  expect(nextStep(sent, { type: 'done' })).toEqual(AT_REST);
});

test('a step back waits for its reason, which outlives a failure', () => {
  const asked = choose(open, early);
  expect(asked).toEqual({ choosing: true, explaining: { target: early }, sending: null });
  expect(nextStep(asked, { type: 'cancel' })).toEqual(open);

  const sent = nextStep(asked, { type: 'explain', reason: ' The layout changed ' });
  expect(sent).toEqual({ ...asked, sending: { target: early, reason: 'The layout changed' } });
  expect(nextStep(sent, { type: 'cancel' })).toBe(sent);
  expect(fail(sent, broken)).toEqual(asked);
  // This move already carried a reason, so even a refusal over the reason field only clears
  // `sending`, and `explaining` stays for another try.
  expect(fail(sent, wantsReason)).toEqual(asked);
});

test('the server can ask for a reason where none was thought necessary', () => {
  // With a null `from` the direction is unknown, so the move is sent without asking first.
  const asked = fail(choose(open, early, null), wantsReason);
  expect(asked.explaining).toEqual({ target: early, serverError: 'Say why.' });
  const { sending } = nextStep(asked, { type: 'explain', reason: 'The layout changed' });
  expect(sending).toEqual({ target: early, reason: 'The layout changed' });
});
