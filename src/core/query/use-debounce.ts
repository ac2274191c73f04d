import { useEffect, useState } from 'react';

/** Returns `value`, but only updates it after it has stayed the same for `delay` ms. */
export function useDebounce<T>(value: T, delay = 350): T {
  const [settled, setSettled] = useState(value);

  useEffect(() => {
    const timer = setTimeout(() => setSettled(value), delay);
    return () => clearTimeout(timer);
  }, [value, delay]);

  return settled;
}
