/*
 * Turns a failed estimate action into the title and message to show the user. The title comes from
 * a table keyed by action, while the message is the server's own or a fallback, passed through
 * `failureWords` together with the failure.
 */
import { serverMessage } from '@/core/api/errors';
import { failureWords } from '@/corvane/kit/data/failure-words';

import type { Step } from './estimates-api';

export type Action = Step | 'pdf' | 'delete';

/**
 * Keyed by `Action`, so a new `Step` doesn't compile until it has its words here.
 */
const NOT_DONE: Record<Action, [title: string, message: string]> = {
  send: ['Could not send', 'Could not send the estimate'],
  approve: ['Could not approve', 'Could not approve the estimate'],
  probate: ['Could not create order', 'Could not create the order'],
  pdf: ['Could not open PDF', 'Could not load the estimate PDF'],
  cancel: ['Could not cancel', 'Could not cancel the estimate'],
  delete: ['Could not delete', 'Could not delete the estimate'],
};

/** Without an answer the person has to know that it may be done. */
export function whyNot(
  action: Action,
  failure: unknown,
  otherwise = NOT_DONE[action][1],
): [title: string, message: string] {
  const [title] = NOT_DONE[action];
  // The server's message goes before the caller's wording, and `??` skips it only when it is null
  // or undefined.
  const words = serverMessage(failure) ?? otherwise;
  return [title, failureWords(failure, words)];
}
