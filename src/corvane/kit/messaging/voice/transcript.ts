import { joined } from '@/corvane/kit/format/words';

/**
 * The dictated text: `final` can't change any more, and `partial` is the sentence still being
 * spoken.
 */
export type TranscriptState = { final: string; partial: string };

export const NO_TEXT: TranscriptState = { final: '', partial: '' };

export const TRANSCRIPTION_DELTA_EVENT = 'conversation.item.input_audio_transcription.delta';
export const TRANSCRIPTION_COMPLETED_EVENT =
  'conversation.item.input_audio_transcription.completed';

type Fields = { type?: unknown; delta?: unknown; transcript?: unknown };

/** Adds the text of a transcription event. Returns the same state object if the event has none. */
export function reduceTranscriptEvent(state: TranscriptState, event: unknown): TranscriptState {
  const { type, delta, transcript } = (event ?? {}) as Fields;
  if (type === TRANSCRIPTION_DELTA_EVENT) {
    return { ...state, partial: state.partial + (typeof delta === 'string' ? delta : '') };
  }
  if (type === TRANSCRIPTION_COMPLETED_EVENT) {
    const sentence = (typeof transcript === 'string' ? transcript : state.partial).trim();
    return { final: joined([state.final, sentence], ' '), partial: '' };
  }
  return state;
}

/** The dictated text so far, as one string. */
export const transcriptText = ({ final, partial }: TranscriptState): string =>
  joined([final, partial], ' ').trim();
