import { recordIn } from '@/core/api/answers';

/** What an answer holds under a key, in its `data` or, without one, at its top. */
export const unwrap = (body: unknown, key: string): unknown => recordIn(body)[key] ?? null;
