/*
 * Closes a recorder built on a fake `expo-audio` whose `stop` result each case chooses, and checks
 * that it is released exactly once either way.
 */
import { openRecorder } from './open-recorder';

let mockEnd: object;
const mockRelease = jest.fn();

jest.mock('expo-audio', () => ({
  RecordingPresets: {},
  AudioModule: {
    AudioRecorder: class {
      /**
       * Names a file in both cases, so a `close` that read `uri` would fail the second.
       */
      uri = 'file:///empty.m4a';
      prepareToRecordAsync = async () => undefined;
      stop = async () => mockEnd;
      release = mockRelease;
    },
  },
}));

test.each([
  ['a voice note', { url: 'file:///note.m4a' }, 'file:///note.m4a'],
  ['lost when the phone could not finish its file', {}, 'Nothing was recorded.'],
])('a recording is %s', async (_, end, expected) => {
  mockEnd = end;
  const recorder = await openRecorder();
  const outcome = await recorder.close().catch((failure: Error) => failure.message);
  expect(outcome).toBe(expected);
  expect(mockRelease).toHaveBeenCalledTimes(1);
  mockRelease.mockClear();
});
