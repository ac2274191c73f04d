export const DEFAULT_FAILURE_MESSAGE = 'The message could not be sent. Please try again.';
export const DEFAULT_SCHEDULED_MESSAGE =
  'Outside the legal texting window — this message is scheduled and has not been sent yet.';

/**
 * A message that this phone is sending or has sent. It is shown until the server's list of messages
 * includes it.
 */
export type PendingSend<Message> = {
  tmpId: string;
  status: 'sending' | 'sent' | 'scheduled' | 'failed';
  message: Message;
  /** When the message was first sent, as a timestamp in ms. */
  sentAt: number;
  /** Why sending failed. */
  error?: string;
  /** Whether a failed send may be retried. */
  retryable?: boolean;
  scheduledNote?: string;
  /** When the server will send a scheduled message, in the server's format. */
  scheduledFor?: string;
};

export type MapError = (
  failure: unknown,
) => { message?: unknown; retryable?: unknown } | null | undefined | void;

export type MapSuccess<Result = unknown> = (
  result: Result,
) => { scheduled?: unknown; note?: unknown; scheduledFor?: unknown } | null | undefined | void;

export function resolveSendFailure(failure: unknown, mapError?: MapError) {
  const answer = attempt(() => mapError?.(failure));
  return {
    error: given(answer?.message) ?? DEFAULT_FAILURE_MESSAGE,
    retryable: answer?.retryable !== false,
  };
}

export function resolveSendSuccess<Result>(
  result: Result,
  mapSuccess?: MapSuccess<Result>,
): Pick<PendingSend<unknown>, 'status' | 'scheduledNote' | 'scheduledFor'> {
  const answer = attempt(() => mapSuccess?.(result));
  if (answer?.scheduled !== true) return { status: 'sent' };
  return {
    status: 'scheduled',
    scheduledNote: given(answer.note) ?? DEFAULT_SCHEDULED_MESSAGE,
    scheduledFor: given(answer.scheduledFor),
  };
}

/** Whether the server has accepted the message, so that its copy may replace the pending one. */
export const isReconcilable = ({ status }: Pick<PendingSend<unknown>, 'status'>): boolean =>
  status === 'sent' || status === 'scheduled';

const given = (text: unknown) => (typeof text === 'string' && text.trim()) || undefined;

function attempt<Answer>(ask: () => Answer): Answer | undefined {
  try {
    return ask();
  } catch {
    return undefined;
  }
}
