import { OddAnswer } from '@/core/api/answers';

/** For what a screen can't do without: an answer that doesn't hold it is a failure. */
export async function needed<T>(answer: Promise<T | null>): Promise<T> {
  const found = await answer;
  if (found === null) throw new OddAnswer();
  return found;
}
