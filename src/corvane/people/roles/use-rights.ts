import { useState } from 'react';

import { saveRight } from './api';
import { isGranted, rowsByLabel, type Right, type Role } from './role';

const FAILURE_SHOWS_MS = 3500;

/**
 * The rights of a role as they are changed, many at once: each shows at once, and is as it was when it
 * could not be saved. None touches another.
 */
export function useRights(role: Role) {
  const [rows, setRows] = useState(() => rowsByLabel(role));
  /** Those that are told right now: a later one has its time, too. */
  const [failures, setFailures] = useState(0);

  const set = (place: number, right: Right, value: 0 | 1) =>
    setRows((now) => now.map((row, i) => (i === place ? { ...row, [right]: value } : row)));

  const toggle = async (place: number, right: Right) => {
    const row = rows[place]!;
    const before = isGranted(row, right) ? 1 : 0;
    const after = before ? 0 : 1;
    set(place, right, after);
    try {
      await saveRight(role, row, right, after);
    } catch {
      set(place, right, before);
      setFailures((count) => count + 1);
      setTimeout(() => setFailures((count) => count - 1), FAILURE_SHOWS_MS);
    }
  };
  return { rows, failed: failures > 0, toggle };
}
