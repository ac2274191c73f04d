import { useEffect, useState } from 'react';

const DOUBLE_TAP_MS = 300;

/**
 * False at first, while the second tap on what opened this may still come: it would press whatever
 * stands in the same place here. It begins anew whenever `since` changes.
 */
export function useSettled(since?: boolean): boolean {
  const [settled, setSettled] = useState<{ since?: boolean }>();
  useEffect(() => {
    const timer = setTimeout(() => setSettled({ since }), DOUBLE_TAP_MS);
    return () => clearTimeout(timer);
  }, [since]);
  return !!settled && settled.since === since;
}
