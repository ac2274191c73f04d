/*
 * Tests how the outcome of a send is worded, then follows messages through `useOptimisticSend`
 * with requests that are settled by hand. The hook runs with the real `serverCopyMatcher`, so the
 * tests cover both together: which pending message a listed copy removes, and when. Temporary ids
 * count up from `tmp_0` for each thread, which is why the expectations can name them.
 */
import { act, renderHook } from '@testing-library/react-native';

import {
  DEFAULT_FAILURE_MESSAGE,
  DEFAULT_SCHEDULED_MESSAGE,
  resolveSendFailure,
  resolveSendSuccess,
} from './pending-send';
import { serverCopyMatcher } from './server-copy';
import { useOptimisticSend } from './use-optimistic-send';

type Message = {
  id: number | string;
  text: string;
  client_token?: string;
  created_at?: string;
  mine?: boolean;
};

const breaks = () => {
  throw new Error();
};

// A mapper that is absent, throws or returns blank text leads to the default wording. Only an
// explicit `false` forbids a retry, so `null` still allows one.
test.each([
  [undefined, { error: DEFAULT_FAILURE_MESSAGE, retryable: true }],
  [breaks, { error: DEFAULT_FAILURE_MESSAGE, retryable: true }],
  [() => ({ message: ' ', retryable: null }), { error: DEFAULT_FAILURE_MESSAGE, retryable: true }],
  [
    () => ({ message: ' Quiet hours ', retryable: false }),
    { error: 'Quiet hours', retryable: false },
  ],
])('a failure that is worded by %p', (mapError, expected) =>
  expect(resolveSendFailure(new Error('x'), mapError)).toEqual(expected),
);

// Only the boolean `true` means scheduled, so the string 'true' counts as sent. A `scheduledFor`
// that isn't text, such as 8, becomes undefined, which `toEqual` treats like a missing key.
test.each([
  [undefined, { status: 'sent' }],
  [breaks, { status: 'sent' }],
  [() => ({ scheduled: 'true', note: 'Later' }), { status: 'sent' }],
  [
    () => ({ scheduled: true, note: ' ', scheduledFor: 8 }),
    { status: 'scheduled', scheduledNote: DEFAULT_SCHEDULED_MESSAGE },
  ],
  [
    () => ({ scheduled: true, note: ' Later ', scheduledFor: ' 8 AM ' }),
    { status: 'scheduled', scheduledNote: 'Later', scheduledFor: '8 AM' },
  ],
])('a success that is read by %p', (mapSuccess, expected) =>
  expect(resolveSendSuccess({}, mapSuccess)).toEqual(expected),
);

function startSending() {
  const { result } = renderHook(() => useOptimisticSend<Message>());
  // Filled in the order in which the requests start, so a retry after two sends is at index 2.
  const requests: { fulfil: () => void; reject: () => void }[] = [];
  const run = () =>
    new Promise((fulfil, reject) => requests.push({ fulfil: () => fulfil(null), reject }));
  return {
    shown: () => result.current.optimistic.map(({ tmpId, status }) => `${tmpId} ${status}`),
    result,
    run,
    requests,
    send: (text: string, client_token?: string) =>
      act(() => result.current.send((id) => ({ id, text, client_token }), run)),
    reconcile: (listed: Message[]) =>
      act(() =>
        result.current.reconcileMatched(
          serverCopyMatcher(listed, (message: Message) => !!message.mine, 'text'),
        ),
      ),
  };
}

test('a message keeps its place while it fails, is sent again and arrives', async () => {
  const { send, shown, result, run, requests, reconcile } = startSending();
  send('One', 'token');
  send('Two');
  await act(async () => {
    requests[0]!.reject();
    requests[1]!.fulfil();
  });
  expect(shown()).toEqual(['tmp_0 failed', 'tmp_1 sent']);

  // A retry must keep the time of the first attempt, as the matcher compares it with the time of
  // the server's copy.
  const { sentAt } = result.current.optimistic[0]!;
  act(() => result.current.retry('tmp_0', run));
  expect(result.current.optimistic[0]).toEqual({
    tmpId: 'tmp_0',
    status: 'sending',
    message: { id: 'tmp_0', text: 'One', client_token: 'token' },
    sentAt,
  });

  const copy = { id: 7, text: 'One', client_token: 'token', mine: true };
  reconcile([copy]);
  // The token matches already, but a message that is still being sent is never reconciled. The
  // same copy removes it once the request is fulfilled.
  expect(shown()).toEqual(['tmp_0 sending', 'tmp_1 sent']);
  await act(async () => requests[2]!.fulfil());
  reconcile([copy]);
  expect(shown()).toEqual(['tmp_1 sent']);
});

test('copies without a token are taken by text and time, each by one message', async () => {
  const { send, shown, result, requests, reconcile } = startSending();
  send('Yes', 'one');
  send('Yes', 'two');
  await act(async () => requests.forEach(({ fulfil }) => fulfil()));
  const created_at = new Date().toISOString();
  const before = result.current.optimistic;
  reconcile([
    { id: 1, text: 'Yes', created_at, mine: true, client_token: 'another' },
    { id: 2, text: 'Yes', created_at },
    { id: 3, text: 'Yes', created_at: '2025-03-05T10:00:00Z', mine: true },
    { id: 'tmp_0', text: 'Yes', created_at, mine: true, client_token: 'one' },
  ]);
  // None of the four qualifies: the first has a different token, the second isn't the user's, the
  // third is far older than the send, and the last has a local id. Nothing is forgotten, so the
  // very same array remains.
  expect(result.current.optimistic).toBe(before);
  // The text is trimmed before it is compared, so both messages fit this copy. `tmp_0` comes first
  // and claims it, which leaves `tmp_1` without one.
  reconcile([{ id: 4, text: ' Yes', created_at, mine: true }]);
  expect(shown()).toEqual(['tmp_1 sent']);
});

test('what a screen that was left still sends replaces no message of the next visit', async () => {
  const open = () => renderHook(() => useOptimisticSend<Message>({ place: 'chat 7' }));
  const left = open();
  left.unmount();
  const { result } = open();
  const send = ({ current }: typeof result, text: string, run: () => Promise<void>) =>
    act(async () => current.send((id) => ({ id, text }), run));
  await send(result, 'Failed', () => Promise.reject(new Error()));
  // This goes through the unmounted screen's `send`. Both screens share the count for 'chat 7', so
  // the failed message has `tmp_0` and this one gets `tmp_1`; a count per screen would have given
  // both the same id.
  await send(left.result, 'Announced', async () => {});
  const texts = result.current.optimistic.map(({ message }) => message.text);
  expect(texts).toEqual(['Failed', 'Announced']);
});
