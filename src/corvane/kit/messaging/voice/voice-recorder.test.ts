/*
 * Tests the life of a voice note, from the request for the microphone to the finished file, on
 * `VoiceRecorder` itself and once through `useVoiceRecorder`. The audio library, the screen lock
 * and `openRecorder` are mocked. The mocked recorder writes its steps to `did`, so that tests can
 * compare their order, and `lastMode` tells whether the audio mode was last set for recording.
 * `beforeEach` resets these, and a test changes `recorded` to decide how closing ends.
 */
import { act, renderHook } from '@testing-library/react-native';
import { requestRecordingPermissionsAsync, setAudioModeAsync, type AudioPlayer } from 'expo-audio';

import { showAlert } from '@/core/device/dialogs';

import { noteCallUnderWay } from './call-under-way';
import { openRecorder } from './open-recorder';
import { playAlone } from './playback';
import { useVoiceRecorder } from './use-voice-recorder';
import { VoiceRecorder } from './voice-recorder';

jest.mock('expo-audio', () => ({
  requestRecordingPermissionsAsync: jest.fn(async () => ({ granted: true })),
  setAudioModeAsync: jest.fn(async () => undefined),
}));
jest.mock('@/corvane/kit/navigation/router', () => ({ useIsFocused: () => true }));
/**
 * Jest lifts `jest.mock` above the imports and lets its factory use outer variables only if their
 * names start with `mock`. The array is first touched when the screen lock is called, after it has
 * been created.
 */
const mockScreen: string[] = [];
jest.mock('expo', () => ({
  requireOptionalNativeModule: () => ({
    activate: async () => mockScreen.push('kept on'),
    deactivate: async () => mockScreen.push('may sleep'),
  }),
}));
jest.mock('./open-recorder', () => ({ openRecorder: jest.fn() }));
jest.mock('@/core/device/dialogs', () => ({ showAlert: jest.fn() }));

/** The calls to the mocked recorders, in order. */
let did: string[];
/**
 * Called when a recorder closes, not when it opens, so a test can still replace it while a
 * recording runs.
 */
let recorded: () => Promise<string | null>;

beforeEach(() => {
  jest.clearAllMocks();
  did = [];
  recorded = async () => 'file:///note.m4a';
  jest.mocked(openRecorder).mockImplementation(async () => {
    did.push('open');
    return {
      record: () => void did.push('record'),
      close: () => {
        did.push('close');
        return recorded();
      },
    };
  });
});

/**
 * Undefined if no audio mode has been set since the last `beforeEach`.
 */
const lastMode = () => jest.mocked(setAudioModeAsync).mock.lastCall?.[0].allowsRecording;
/**
 * Lets pending promise steps run. Twenty rounds are enough because the mocks answer without
 * timers.
 */
const settle = async () => {
  for (let i = 0; i < 20; i++) await Promise.resolve();
};

test('a voice note is recorded and handed on', async () => {
  const recorder = new VoiceRecorder();
  expect(await recorder.start()).toBe(true);
  expect([recorder.getStatus(), lastMode()]).toEqual(['recording', true]);
  expect(await recorder.finish()).toEqual({
    uri: 'file:///note.m4a',
    name: expect.stringMatching(/^voice_\d{13}\.m4a$/),
    mimeType: 'audio/m4a',
  });
  // `finish` waits for `close`, which sets the playback mode before it resolves, so the mode is
  // already back here.
  expect([recorder.getStatus(), lastMode(), did]).toEqual([
    'idle',
    false,
    ['open', 'record', 'close'],
  ]);
});

test('who looks elsewhere finds what was said, with the microphone closed', async () => {
  const recorder = new VoiceRecorder();
  await recorder.start();
  recorder.keep();
  // Nothing is awaited after `keep`: it calls the recorder's `close` synchronously, before its
  // first `await`.
  expect([recorder.getStatus(), did.at(-1)]).toEqual(['kept', 'close']);
  expect(await recorder.finish()).toMatchObject({ uri: 'file:///note.m4a' });
  // `finish` takes the promise that `keep` stored, instead of closing a second time.
  expect(did.filter((step) => step === 'close')).toHaveLength(1);
});

test('what is played pauses for a recording, and an answered call ends it without loss', async () => {
  const player = { play: jest.fn(), pause: jest.fn() };
  playAlone(player as unknown as AudioPlayer);
  const { result } = renderHook(useVoiceRecorder);
  await act(() => result.current.start());
  expect([player.pause.mock.calls.length, result.current.status]).toEqual([1, 'recording']);
  // The screen stays on, since the recording would end if the phone went to sleep.
  expect(mockScreen).toEqual(['kept on']);

  await act(async () => noteCallUnderWay(true));
  expect([result.current.status, did.at(-1)]).toEqual(['kept', 'close']);
  expect(mockScreen).toEqual(['kept on', 'may sleep']);
  // Closing the microphone doesn't change the audio mode during a call.
  expect(lastMode()).toBe(true);
  await act(async () => noteCallUnderWay(false));
  await act(async () =>
    expect(await result.current.finish()).toMatchObject({ mimeType: 'audio/m4a' }),
  );
});

// With "start", the second start outdates the first, whose recorder must be closed, while the
// second goes on recording and is cancelled below.
test.each(['cancel', 'finish', 'keep', 'start'] as const)(
  'no microphone stays open after "%s" at any moment of the start',
  async (way) => {
    // Each pass lets the start run one promise step further before it is interrupted. At moment 0
    // it is still waiting for the permission.
    for (let moment = 0; moment < 12; moment++) {
      const recorder = new VoiceRecorder();
      did = [];
      void recorder.start();
      for (let i = 0; i < moment; i++) await Promise.resolve();
      void recorder[way]();
      await settle();
      if (way === 'start') await recorder.cancel();
      // Before the recording has started, `keep` does nothing, and the recording starts afterwards.
      // It has to be cancelled here.
      if (way === 'keep' && recorder.getStatus() === 'recording') await recorder.cancel();
      const times = (step: string) => did.filter((one) => one === step).length;
      // An interruption before the opening gives 0 and 0. The moment is included so that a failure
      // shows which pass it was.
      expect([moment, times('close')]).toEqual([moment, times('open')]);
      expect(lastMode()).not.toBe(true);
    }
    // A start that was interrupted ends silently, since `start` shows alerts only for the current
    // run.
    expect(showAlert).not.toHaveBeenCalled();
  },
);

// The arrow around `refuseOnce` delays its lookup until the test runs. The table is built before
// that constant is initialised.
test.each([
  ['Microphone access', () => void refuseOnce()],
  ['Recording failed', () => void jest.mocked(openRecorder).mockRejectedValueOnce(new Error())],
])('a start that fails says "%s"', async (title, trouble) => {
  const recorder = new VoiceRecorder();
  trouble();
  expect(await recorder.start()).toBe(false);
  // After a failed opening, `start` resolves without waiting for the audio mode to be set back.
  await settle();
  expect([recorder.getStatus(), lastMode()]).not.toContain(true);
  expect(showAlert).toHaveBeenCalledWith(title, expect.any(String));
});

const refuseOnce = () =>
  jest
    .mocked(requestRecordingPermissionsAsync)
    .mockResolvedValueOnce({ granted: false } as Awaited<
      ReturnType<typeof requestRecordingPermissionsAsync>
    >);

test('a recording that is lost says so, and one without a file is no voice note', async () => {
  const recorder = new VoiceRecorder();
  await recorder.start();
  recorded = async () => null;
  expect(await recorder.finish()).toBeNull();
  expect(showAlert).not.toHaveBeenCalled();
  await recorder.start();
  // The same recorder is used again: `finish` leaves it idle, ready for another start.
  recorded = () => Promise.reject(new Error());
  expect(await recorder.finish()).toBeNull();
  expect(showAlert).toHaveBeenCalledWith(
    'Recording failed',
    'The voice message could not be saved.',
  );
});
