import { replaceEqualDeep } from '@tanstack/react-query';

/**
 * For `memo` around the rows of a list: each answer of the server makes new records, most of which say
 * what they said before.
 */
export const sameProps = <Props>(old: Props, now: Props): boolean =>
  replaceEqualDeep(old, now) === old;
