import { useCallback, useLayoutEffect, useRef } from 'react';

/**
 * The same function for good, which does what the newest one would. Rows of a long list that get it are
 * only drawn again for a change of their own.
 */
export function useSteady<Args extends unknown[], Result>(
  action: (...args: Args) => Result,
): (...args: Args) => Result {
  const newest = useRef(action);
  useLayoutEffect(() => {
    newest.current = action;
  });
  return useCallback((...args) => newest.current(...args), []);
}
