import { joined } from '@/corvane/kit/format/words';

/** `final` is settled; `partial` belongs to the sentence still being spoken. */
export type TranscriptState = { final: string; partial: string };

export const NO_TEXT: TranscriptState = { final: '', partial: '' };

export const TRANSCRIPTION_DELTA_EVENT = 'conversation.item.input_audio_transcription.delta';
export const TRANSCRIPTION_COMPLETED_EVENT =
  'conversation.item.input_audio_transcription.completed';

type Fields = { type?: unknown; delta?: unknown; transcript?: unknown };

/** Returns the same state object if the event carries no transcript. */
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

/** The whole transcript so far. */
export const transcriptText = ({ final, partial }: TranscriptState): string =>
  joined([final, partial], ' ').trim();
