/*
 * Feeds single events to the reducer from one starting state, and checks both the text and whether
 * a new object is returned.
 */
import {
  reduceTranscriptEvent,
  TRANSCRIPTION_COMPLETED_EVENT as completed,
  TRANSCRIPTION_DELTA_EVENT as delta,
} from './transcript';

const spoken = { final: 'a', partial: 'hel' };

// A completed transcript replaces `hel`; without one, `hel` itself becomes final. A blank one adds
// nothing, not even a space.
test.each([
  [
    { type: delta, delta: 'lo' },
    { final: 'a', partial: 'hello' },
  ],
  [{ type: delta }, spoken],
  [
    { type: completed, transcript: '  hello ' },
    { final: 'a hello', partial: '' },
  ],
  [{ type: completed }, { final: 'a hel', partial: '' }],
  [
    { type: completed, transcript: ' ' },
    { final: 'a', partial: '' },
  ],
])('after %j the text is %j', (event, expected) => {
  const next = reduceTranscriptEvent(spoken, event);
  expect(next).toEqual(expected);
  expect(next).not.toBe(spoken);
});

test.each([null, undefined, 'text', { delta: 'lo' }, { type: 7 }, { type: 'session.created' }])(
  '%j is no news of what was said',
  (event) => expect(reduceTranscriptEvent(spoken, event)).toBe(spoken),
);
