import { replaceEqualDeep } from '@tanstack/react-query';

/**
 * A deep comparison for `memo` on list rows: each response creates new objects, most of them
 * unchanged.
 */
export const sameProps = <Props>(old: Props, now: Props): boolean =>
  replaceEqualDeep(old, now) === old;
