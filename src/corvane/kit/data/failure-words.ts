import { errorMessage } from '@/core/api/errors';

/** Why a change came to nothing. Without an answer nobody knows what became of it, and the person has to know that. */
export const failureWords = (failure: unknown, otherwise: string): string =>
  errorMessage(
    failure,
    otherwise,
    `${otherwise}\n\nThe server gave no answer: it may have been done all the same.`,
  );
