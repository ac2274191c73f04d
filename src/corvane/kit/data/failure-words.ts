import { errorMessage, isUnanswered, mayBeDone } from '@/core/api/errors';

/**
 * The error message for a failed write. After a lost response it adds that the write may have been
 * stored.
 */
export const failureWords = (failure: unknown, otherwise: string): string =>
  errorMessage(
    failure,
    otherwise,
    `${otherwise}\n\nThe server gave no answer: it may have been done all the same.`,
  );

/**
 * The error message for a request that sends an email. After a server error it adds that the email
 * may have gone out.
 */
export const mailFailureWords =
  (otherwise: string) =>
  (failure: unknown): string => {
    const words = failureWords(failure, otherwise);
    if (!mayBeDone(failure) || isUnanswered(failure)) return words;
    return `${words}\n\nThe server reported an error: the email may have gone out all the same.`;
  };
