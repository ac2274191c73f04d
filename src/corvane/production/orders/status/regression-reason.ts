import { isAxiosError } from 'axios';

import { fieldsOf } from '@/core/api/answers';

export const REGRESSION_REASON_MIN = 5;
export const REGRESSION_REASON_MAX = 500;
/** The reason's field name, in the request and in the server's error when it is missing. */
export const REGRESSION_REASON_FIELD = 'regression_reason';

export const normalizeRegressionReason = (text?: string | null): string | undefined =>
  text?.trim() || undefined;

export const isRegressionReasonValid = (text: string): boolean =>
  regressionReasonError(text) === null;

/** The validation error of a reason, or null if it is valid. */
export function regressionReasonError(text: string): string | null {
  const { length } = text.trim();
  if (length === 0) return 'A reason is required to move this order back a stage.';
  if (length < REGRESSION_REASON_MIN) {
    return `Give a real reason — at least ${REGRESSION_REASON_MIN} characters. "fix" explains nothing.`;
  }
  return length > REGRESSION_REASON_MAX
    ? `Keep it under ${REGRESSION_REASON_MAX} characters.`
    : null;
}

/** Whether the server refused a status change because a valid reason is missing. */
export function isRegressionReasonRejection(failure: unknown): boolean {
  const body = isAxiosError(failure) ? fieldsOf(failure.response?.data) : {};
  return fieldsOf(body.error).field === REGRESSION_REASON_FIELD;
}
