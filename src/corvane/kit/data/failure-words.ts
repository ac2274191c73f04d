import { errorMessage } from '@/core/api/errors';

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
