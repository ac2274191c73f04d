import { OddAnswer } from '@/core/api/answers';

/** Throws if a fetch resolves to null, for data that a screen can't do without. */
export async function needed<T>(answer: Promise<T | null>): Promise<T> {
  const found = await answer;
  if (found === null) throw new OddAnswer();
  return found;
}
