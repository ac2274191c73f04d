import { useEffect, useState } from 'react';

const DOUBLE_TAP_MS = 300;

/**
 * False at first, while the second tap on what opened this may still come: it would press whatever
 * stands in the same place here.
 */
export function useSettled(): boolean {
  const [settled, setSettled] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setSettled(true), DOUBLE_TAP_MS);
    return () => clearTimeout(timer);
  }, []);
  return settled;
}
