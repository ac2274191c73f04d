import { isUnanswered } from '@/core/api/errors';

/** Without an answer nobody knows what became of it, and the person has to know that. */
export const failureWords = (failure: unknown, words: string): string =>
  isUnanswered(failure)
    ? `${words}\n\nThe server gave no answer: it may have been done all the same.`
    : words;
