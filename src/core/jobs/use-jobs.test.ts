/*
 * Runs `useJobs` with a mocked alert and fake timers. Each test renders the hook for a place,
 * starts jobs whose requests stay pending, and ends them by hand to compare the hook's state and
 * the alerts. `send` records each request in `sent`, and `pass` lets promises and due timers
 * settle between steps. Jobs are kept by place outside the hook and outlive a screen, so each test
 * uses places of its own.
 */
import { act, renderHook } from '@testing-library/react-native';

import { Decided } from '@/core/api/make-once';
import { showAlert } from '@/core/device/dialogs';
import { getWorkstationId, setWorkstationId } from '@/core/spaces/active-workstation';

import { beginAbsence, endAbsence } from './absence';
import { allEnded } from './under-way';
import { useJobs } from './use-jobs';

jest.mock('@/core/device/dialogs');

const words = { notNow: 'Not now', tryAgain: 'Try again', open: 'Open' };
const told = { failed: 'Could not take it', whyNot: () => 'Refused' };

/** The requests of the jobs. Each stays pending until the test calls its `end`. */
let sent: {
  name: string;
  id: string;
  space: number | null;
  end: (failure?: Error) => Promise<void>;
}[];
const send =
  (name: string) =>
  ({ id }: { id: string }) =>
    new Promise<void>((resolve, reject) => {
      // The comma follows the whole conditional, so `act` waits for `pass()` after a rejection as
      // well as after a success.
      const end = (failure?: Error) =>
        act(async () => (failure ? reject(failure) : resolve(), pass()));
      // The workstation is read as the request starts, which shows the space a job runs in even if
      // the user has switched since.
      sent.push({ name, id, space: getWorkstationId(), end });
    });

const pass = async () => void (await jest.advanceTimersByTimeAsync(0));
const open = (place: string) =>
  renderHook(() => useJobs({ place, title: 'Work order #12', words }));

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  sent = [];
});

test('two taps of one moment are one, and another action waits its turn', async () => {
  const { result } = open('a');
  const { run } = result.current;
  // All three calls happen before anything renders, so the second "take" can't rely on `busy` to
  // be dropped.
  await act(async () => {
    void run('take', send('take'), told);
    void run('take', send('take'), told);
    void run('finish', send('finish'), told);
    await pass();
  });
  expect(sent.map(({ name }) => name)).toEqual(['take']);
  expect(result.current).toMatchObject({ busy: true, running: 'take' });
  await sent[0]!.end();
  expect(sent.map(({ name }) => name)).toEqual(['take', 'finish']);
  await sent[1]!.end();
  expect(result.current).toMatchObject({ busy: false, jobs: [] });
});

test('who has left sees it on its way when they come back, and hears of it when they don’t', async () => {
  const first = open('b');
  // `run` is not awaited, because it resolves only after the request has ended, and that happens
  // further down.
  await act(async () => (void first.result.current.run('take', send('take'), told), pass()));
  first.unmount();
  expect(open('b').result.current.running).toBe('take');
  await act(() => pass());
  await sent[0]!.end(new Error('no'));
  // Place "b" is on screen again, so the alert has neither the title nor buttons.
  expect(showAlert).toHaveBeenLastCalledWith('Could not take it', 'Refused');

  await act(() => setWorkstationId(4));
  const other = open('c');
  await act(async () => (void other.result.current.run('take', send('take'), told), pass()));
  other.unmount();
  await sent[1]!.end(new Error('no'));
  const [title, message, buttons] = jest.mocked(showAlert).mock.lastCall!;
  expect([title, message]).toEqual(['Could not take it', 'Work order #12\n\nRefused']);
  await act(() => setWorkstationId(5));
  // Without `open` in the options, the second button is "Try again". The retry keeps the job's id
  // and its space 4, although the user is in 5 by now.
  await act(async () => (buttons![1]!.onPress!(), pass()));
  expect(sent[2]).toMatchObject({ id: sent[1]!.id, space: 4 });
  expect(getWorkstationId()).toBe(5);

  const ended = jest.fn();
  // The retry counts as under way, so this promise stays pending until its request ends.
  void allEnded(20_000).then(ended);
  await act(() => pass());
  expect(ended).not.toHaveBeenCalled();
  await sent[2]!.end();
  expect(ended).toHaveBeenCalled();
});

test('who was signed out meanwhile hears of it once they are back', async () => {
  const { result, unmount } = open('e');
  await act(async () => (void result.current.run('take', send('take'), told), pass()));
  beginAbsence();
  // The job fails during the absence, and its alert is held back until `endAbsence`. By then the
  // screen is gone, so the alert names the work order and has buttons.
  await sent[0]!.end(new Error('no'));
  unmount();
  expect(showAlert).not.toHaveBeenCalled();
  endAbsence();
  await pass();
  expect(showAlert).toHaveBeenCalledWith(
    'Could not take it',
    'Work order #12\n\nRefused',
    expect.anything(),
  );
});

// `toMatchObject` also compares the length of arrays: `Decided(true)` must leave no job, while
// `Decided(false)` leaves a failed one that still has its content.
test.each([
  ['doesn’t want it again', true, []],
  ['closes the question about a duplicate', false, [{ status: 'failed', content: 'photo.jpg' }]],
])('when somebody %s', async (_, isStored, left) => {
  const place = `f ${isStored}`;
  const { result } = open(place);
  const how = { ...told, content: 'photo.jpg' };
  await act(async () => (void result.current.run('upload', send('upload'), how), pass()));
  await sent[0]!.end(new Decided(isStored));
  expect(result.current.jobs).toMatchObject(left);
  expect(showAlert).not.toHaveBeenCalled();
});

test('what a screen tells by itself stays until the same is tried again, or until one has left', async () => {
  const { result, unmount } = open('d');
  const { run } = result.current;
  const inline = { ...told, inline: true };
  await act(async () => (void run('take', send('take'), inline), pass()));
  await sent[0]!.end(new Error('no'));
  expect(result.current.failed?.failure).toEqual(new Error('no'));
  expect(showAlert).not.toHaveBeenCalled();
  await act(async () => (void run('take', send('take'), inline), pass()));
  expect(result.current.failed).toBeNull();
  await sent[1]!.end(new Error('no'));
  expect(showAlert).not.toHaveBeenCalled();
  unmount();
  await jest.advanceTimersByTimeAsync(1000);
  // Two requests failed, but the retry replaced the first failure in the list. Only the second is
  // still open once the screen has gone, so there is one alert.
  expect(showAlert).toHaveBeenCalledTimes(1);
});
