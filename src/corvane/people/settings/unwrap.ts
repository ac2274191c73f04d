import { recordIn } from '@/core/api/answers';

/** A field of a response's `data`, or of its top level if there is no `data`. */
export const unwrap = (body: unknown, key: string): unknown => recordIn(body)[key] ?? null;
