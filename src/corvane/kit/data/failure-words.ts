import { isUnanswered } from '@/core/api/errors';

import { Outdated } from './still-so';

/** Without an answer nobody knows what became of it, and the person has to know that. */
export function failureWords(failure: unknown, words: string): string {
  if (failure instanceof Outdated) return failure.message;
  return isUnanswered(failure)
    ? `${words}\n\nThe server gave no answer: it may have been done all the same.`
    : words;
}
