import { apiError, isUnanswered } from '@/core/api/errors';

import { Outdated } from './still-so';

/** Without an answer nobody knows what became of it, and the person has to know that. */
export function failureWords(failure: unknown, words: string): string {
  if (failure instanceof Outdated) return failure.message;
  return isUnanswered(failure)
    ? `${words}\n\nThe server gave no answer: it may have been done all the same.`
    : words;
}

/** The same of what `createOnce` makes. */
export function notMadeWords(failure: unknown, words: string): string {
  if (failure instanceof Outdated) return failure.message;
  return isUnanswered(failure)
    ? `${words}\n\nThe server gave no answer. Should it be there all the same, you are asked before another one is made.`
    : apiError(failure, words);
}
