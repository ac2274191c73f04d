import { fieldsOf } from '@/core/api/answers';

/** What an answer holds under a key, in its `data` or, without one, at its top. */
export function unwrap(body: unknown, key: string): unknown {
  const { data } = fieldsOf(body);
  return fieldsOf(data ?? body)[key] ?? null;
}
