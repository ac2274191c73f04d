/*
 * Drives a real `Dictation` against fake audio, WebRTC and HTTP layers. Each fake resource puts
 * its name in `open` when it is created and takes it out when it is released, so an empty set,
 * together with a recording mode that is off, shows a complete cleanup. Events from the service
 * are imitated by calling the `onmessage` handler that the dictation put on the last channel.
 */
import { requestRecordingPermissionsAsync, setAudioModeAsync } from 'expo-audio';

import { answerWith } from '@/core/api/testing';

import { Dictation } from './dictation';
import { TRANSCRIPTION_DELTA_EVENT } from './transcript';
import { loadWebrtc } from './webrtc';

// Jest hoists these mocks above the imports, so `Dictation` loads the fakes.
jest.mock('expo-audio', () => ({
  requestRecordingPermissionsAsync: jest.fn(async () => ({ granted: true })),
  setAudioModeAsync: jest.fn(async () => undefined),
}));
jest.mock('./webrtc', () => ({ loadWebrtc: jest.fn() }));

const grant = { client_secret: 'secret', url: 'https://speech.example/calls', model: 'm' };
const offer = { type: 'offer', sdp: 'our side' };

/**
 * The names of the mocked resources that are open, and the last data channel, through which the
 * tests send the service's events.
 */
let open: Set<string>;
let channel: { onopen?: () => void; onmessage?: (message: { data: unknown }) => void };
let fetched: jest.SpyInstance;

beforeEach(() => {
  // Clears recorded calls but keeps implementations, so the defaults above survive. Whatever a
  // test may replace for good, such as `fetch` or `loadWebrtc`, is set again below.
  jest.clearAllMocks();
  jest.spyOn(console, 'warn').mockImplementation(() => undefined);
  answerWith(() => ({ data: grant }));
  fetched = jest.spyOn(globalThis, 'fetch').mockImplementation(async () => new Response('theirs'));
  open = new Set();
  // Marks a resource as open and returns the function that closes it. For the connection this
  // happens while the peer object is being built, so it counts as open from construction.
  const held = (name: string) => {
    open.add(name);
    return () => void open.delete(name);
  };
  jest.mocked(loadWebrtc).mockReturnValue({
    mediaDevices: {
      getUserMedia: async () => {
        const release = held('microphone');
        // As on a real phone, stopping a track doesn't release the microphone.
        return { getTracks: () => [{ stop: () => undefined }], release };
      },
    },
    RTCPeerConnection: jest.fn(() => ({
      close: held('connection'),
      addTrack: () => undefined,
      // The dictation sets its handlers on this same object. It has no `close`, so that cleanup
      // step throws, and the remaining resources must be closed regardless.
      createDataChannel: () => (channel = {}),
      createOffer: async () => offer,
      setLocalDescription: async () => undefined,
      setRemoteDescription: async () => undefined,
    })),
    RTCSessionDescription: jest.fn(),
  } as unknown as ReturnType<typeof loadWebrtc>);
});

/**
 * Undefined until the mode is first changed, hence the `!!` in tests where a start may end
 * earlier.
 */
const recordingMode = () => jest.mocked(setAudioModeAsync).mock.lastCall?.[0].allowsRecording;

test('what is said becomes text, and only the grant goes to the service', async () => {
  const dictation = new Dictation();
  await dictation.start();
  expect([dictation.getState().status, recordingMode()]).toEqual(['listening', true]);
  expect(fetched.mock.calls).toEqual([
    [
      grant.url,
      {
        method: 'POST',
        headers: { Authorization: 'Bearer secret', 'Content-Type': 'application/sdp' },
        body: 'our side',
      },
    ],
  ]);
  // None of these counts as speech: the first isn't JSON, the second isn't a string, and the third
  // has an unknown type.
  for (const data of ['no json', new ArrayBuffer(1), '{"type":"other"}']) {
    channel.onmessage?.({ data });
  }
  channel.onmessage?.({ data: JSON.stringify({ type: TRANSCRIPTION_DELTA_EVENT, delta: 'Hi' }) });
  await dictation.stop();
  // One delta is enough to count as heard, so the status is `done`. The unfinished sentence stays
  // in `partial`.
  expect(dictation.getState()).toEqual({ status: 'done', failure: null, final: '', partial: 'Hi' });
  expect([open.size, recordingMode()]).toEqual([0, false]);
});

// The third column is the detail expected in the warning; an empty one leaves ` detail=` out of
// the expected text. The last column holds functions, so `refuse`, defined further down, is only
// read when a test runs.
test.each([
  ['error', 'permission', '', () => refuse({ granted: false })],
  ['error', 'token', 'Malformed', () => answerWith(() => ({ data: { ...grant, model: '' } }))],
  ['fallback', 'connect', '', () => void jest.mocked(loadWebrtc).mockReturnValue(null)],
  [
    'fallback',
    'connect',
    'SDP exchange failed (401)',
    () => void fetched.mockResolvedValue(new Response('', { status: 401 })),
  ],
])('a start ends in "%s" when this fails: %s %s', async (status, failure, detail, trouble) => {
  trouble();
  const dictation = new Dictation();
  await dictation.start();
  // Stopping after a failure must not replace the reported status with `done`.
  await dictation.stop();
  expect(dictation.getState()).toMatchObject({ status, failure });
  const told = `[dictation] failed step=${failure}${detail && ` detail=${detail}`}`;
  expect(console.warn).toHaveBeenCalledWith(expect.stringContaining(told));
  expect([open.size, !!recordingMode()]).toEqual([0, false]);
});

/**
 * Applies to one request only; the next is granted again by the default mock.
 */
const refuse = (answer: { granted: boolean }) =>
  void jest.mocked(requestRecordingPermissionsAsync).mockResolvedValueOnce(answer as never);

test('a dictation in which nothing was heard says so', async () => {
  const dictation = new Dictation();
  await dictation.start();
  await dictation.stop();
  expect(dictation.getState()).toMatchObject({ status: 'error', failure: 'no-transcript' });
});

test.each(['stop', 'release', 'start'] as const)(
  'nothing stays open after "%s" at any moment of the start',
  async (way) => {
    // Each awaited promise lets pending microtasks run, so the interruption comes a little later
    // in every round: at 0 right after the call, at 39 after 39 such waits.
    for (let moment = 0; moment < 40; moment += 1) {
      const dictation = new Dictation();
      const started = dictation.start();
      for (let i = 0; i < moment; i++) await Promise.resolve();
      await Promise.all([dictation[way](), started]);
      // A second `start` outdates the first but opens resources of its own, which must be released
      // too.
      if (way === 'start') await dictation.release();
      // With `moment` in the comparison, a failing run shows when it was interrupted.
      expect([moment, [...open], !!recordingMode()]).toEqual([moment, [], false]);
    }
  },
);
