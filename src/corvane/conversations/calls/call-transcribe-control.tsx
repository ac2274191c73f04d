/*
 * Shows one pill for a call's transcript and moves it through the phases of a request. A tap runs
 * `ask`, which hands a finished text to the parent or leaves the pill waiting for the
 * `transcription` prop. The wait is limited by a timer, after which the pill can be tapped again.
 */
import { useEffect, useState } from 'react';

import { CallPill } from './call-pill';
import { transcribeCall } from './recordings';
import { restingPill, timedOutPill, whyNotTranscribed } from './transcribe-pill';

const PATIENCE_MS = 40_000;

type Props = {
  callLogId: number;
  transcription?: string | null;
  /** The status of the call's transcription on the server. */
  status?: string | null;
  onTranscribed: (text: string) => void;
};

type Phase =
  { name: 'idle' | 'asking' | 'waiting' | 'stalled' } | { name: 'failed'; reason: string };

/**
 * Requests a call's transcript. If it isn't ready in the response, a later refetch of the thread
 * brings it.
 */
export function CallTranscribeControl({ callLogId, transcription, status, onTranscribed }: Props) {
  const [phase, setPhase] = useState<Phase>({ name: 'idle' });
  // A blank transcription counts as not arrived. Once real text arrives, this turns false and the
  // effect's cleanup stops the timer.
  const waits = phase.name === 'waiting' && !transcription?.trim();

  useEffect(() => {
    if (!waits) return;
    const timer = setTimeout(() => setPhase({ name: 'stalled' }), PATIENCE_MS);
    return () => clearTimeout(timer);
  }, [waits]);

  const ask = async () => {
    setPhase({ name: 'asking' });
    try {
      const answer = await transcribeCall(callLogId);
      const text = answer.transcription?.trim();
      // Both are needed: a "completed" answer with blank text goes on waiting instead of passing
      // an empty transcript up.
      if (answer.status === 'completed' && text) onTranscribed(text);
      else setPhase({ name: 'waiting' });
    } catch (failure) {
      setPhase({ name: 'failed', reason: whyNotTranscribed(failure) });
    }
  };

  switch (phase.name) {
    // Neither phase passes `onPress`, so a second request can't start from here.
    case 'asking':
    case 'waiting':
      return <CallPill label="Transcribing…" busy />;
    case 'failed':
      return <CallPill icon="refresh" label={`${phase.reason} — Retry`} onPress={ask} />;
    case 'stalled':
      return <CallPill {...timedOutPill()} onPress={ask} />;
    case 'idle':
      return <CallPill {...restingPill(status)} onPress={ask} />;
  }
}
