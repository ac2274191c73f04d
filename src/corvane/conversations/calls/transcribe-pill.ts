/*
 * Chooses the label and icon of the transcribe pill, and the wording of a failed request, from the
 * server's status values.
 */
import { httpStatus } from '@/core/api/errors';
import type { IconName } from '@/corvane/kit/icons/icon';

export type TranscribePill = { label: string; icon: IconName };

/**
 * The id must be a number: a string such as "12" is refused.
 */
export const canOfferTranscribe = (
  channel: string | null | undefined,
  callLogId: unknown,
  hasRecording: boolean,
  hasTranscript: boolean,
): boolean => channel === 'call' && typeof callLogId === 'number' && hasRecording && !hasTranscript;

/** The pill shown before the user asks for a transcript, by the server's transcription status. */
export function restingPill(status: string | null | undefined): TranscribePill {
  // Case and outer spaces don't matter, so " Failed " counts as failed. A missing or unknown
  // status offers a first transcription.
  switch (status?.trim().toLowerCase()) {
    case 'pending':
      return timedOutPill();
    case 'unavailable':
      return { label: 'No transcript available', icon: 'refresh' };
    case 'failed':
      return { label: 'Retry transcription', icon: 'refresh' };
    default:
      return { label: 'Transcribe', icon: 'document-text-outline' };
  }
}

/**
 * Shared by a pending status and a wait that ran out, so both look the same.
 */
export const timedOutPill = (): TranscribePill => ({
  label: 'No transcript yet',
  icon: 'time-outline',
});

export function whyNotTranscribed(failure: unknown): string {
  const status = httpStatus(failure);
  if (status === 404) return 'Recording not available';
  return status === 422 ? 'No recording to transcribe' : 'Transcription failed';
}
