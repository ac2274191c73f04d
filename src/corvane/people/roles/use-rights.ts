import { useState } from 'react';

import { newsRead } from '@/core/api/news';

import { saveRight } from './api';
import {
  isGranted,
  keyOfRow,
  rowsByLabel,
  type Right,
  type Role,
  type RolePermission,
} from './role';

const FAILURE_SHOWS_MS = 3500;

/**
 * The rights of a role, with those that are just being changed, many at once: each shows at once, and is
 * as it was when it could not be saved.
 */
export function useRights(role: Role) {
  const [changes, setChanges] = useState<{ row: string; right: Right; value: 0 | 1 }[]>([]);
  /** Those that are told right now: a later one has its time, too. */
  const [failures, setFailures] = useState(0);

  const toggle = async (row: RolePermission, right: Right) => {
    const value = isGranted(row, right) ? 0 : 1;
    const change = { row: keyOfRow(row), right, value } as const;
    setChanges((now) => [...now, change]);
    try {
      await saveRight(role, row, right, value);
      await newsRead();
    } catch {
      setFailures((count) => count + 1);
      setTimeout(() => setFailures((count) => count - 1), FAILURE_SHOWS_MS);
    }
    setChanges((now) => now.filter((other) => other !== change));
  };

  const rows = rowsByLabel(role).map((row) =>
    changes
      .filter((change) => change.row === keyOfRow(row))
      .reduce((now, { right, value }) => ({ ...now, [right]: value }), row),
  );
  return { rows, failed: failures > 0, toggle };
}
