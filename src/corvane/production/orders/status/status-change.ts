import { errorMessage } from '@/core/api/errors';
import type { OrderStatus } from '@/corvane/records/orders/order';

import { isRegressionReasonRejection, normalizeRegressionReason } from './regression-reason';
import { isBackwardTransition, positionOf } from './status-position';

/** A status that an order is to get, and why, where that has to be said. */
export type Move = { target: OrderStatus; reason?: string };

/** How far somebody has come with changing the status of an order. */
export type StatusChange = {
  /** The statuses are shown, to choose from. */
  choosing: boolean;
  /** The status that waits for a reason, with what the server said when it was the one to ask. */
  explaining: { target: OrderStatus; serverError?: string } | null;
  /** On its way to the server. Only one is at a time. */
  sending: Move | null;
};

export const AT_REST: StatusChange = { choosing: false, explaining: null, sending: null };

type Event =
  | { type: 'open' | 'close' | 'cancel' | 'done' }
  /** `from` is the position that the order has now. */
  | { type: 'choose'; target: OrderStatus; from: number | null }
  | { type: 'explain'; reason: string }
  | { type: 'fail'; move: Move; failure: unknown };

/** What comes after `now`. Whoever gets something in `sending` sends it, and tells how that ended. */
export function nextStep(now: StatusChange, event: Event): StatusChange {
  switch (event.type) {
    case 'open':
      return { ...now, choosing: true };
    case 'close':
      return { ...now, choosing: false };
    case 'cancel':
      return now.sending ? now : { ...now, explaining: null };
    case 'done':
      return AT_REST;
    case 'choose': {
      if (now.sending) return now;
      const { target, from } = event;
      return isBackwardTransition(from, positionOf(target))
        ? { ...now, explaining: { target } }
        : { ...now, sending: { target } };
    }
    case 'explain': {
      if (now.sending || !now.explaining) return now;
      const { target } = now.explaining;
      return { ...now, sending: { target, reason: normalizeRegressionReason(event.reason) } };
    }
    case 'fail': {
      const { move, failure } = event;
      if (!asksForReason(move, failure)) return { ...now, sending: null };
      const serverError = whyRefused(failure);
      return { ...now, sending: null, explaining: { target: move.target, serverError } };
    }
  }
}

/** The server misses a reason that nobody was asked for yet. Any other failure has to be told. */
export const asksForReason = ({ reason }: Move, failure: unknown): boolean =>
  !reason && isRegressionReasonRejection(failure);

export const whyRefused = (failure: unknown): string =>
  errorMessage(failure, 'Something went wrong. Please try again.');
