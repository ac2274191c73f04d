export const DEFAULT_FAILURE_MESSAGE = 'The message could not be sent. Please try again.';
export const DEFAULT_SCHEDULED_MESSAGE =
  'Outside the legal texting window — this message is scheduled and has not been sent yet.';

/** A message that is shown from the moment it is sent, until the server's own copy of it is listed. */
export type PendingSend<Message> = {
  tmpId: string;
  status: 'sending' | 'sent' | 'scheduled' | 'failed';
  message: Message;
  /** When it was first sent, in milliseconds. */
  sentAt: number;
  /** Why it failed. */
  error?: string;
  /** Whether it may be sent again after it failed. */
  retryable?: boolean;
  scheduledNote?: string;
  /** When the server will send it, as the server wrote it. */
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

/** Whether the server has it, so that its own copy may take this one's place. */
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
