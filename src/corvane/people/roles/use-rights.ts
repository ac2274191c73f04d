/*
 * Lays the running permission changes over a role's own rows, so that a toggle shows before the
 * server has answered. A toggle starts a job that carries the change as its content, and each
 * render computes the rows again from the role and the running jobs. No separate copy of the
 * rights is kept that could get out of step.
 */
import { useJobs } from '@/corvane/kit/data/use-jobs';

import { saveRight } from './api';
import {
  isGranted,
  keyOfRow,
  roleTitle,
  rowsByLabel,
  type Right,
  type Role,
  type RolePermission,
} from './role';

const FAILURE_SHOWS_MS = 3500;

/**
 * `row` holds the key from `keyOfRow`, so a change finds its row even if the role has been loaded
 * again as new objects.
 */
type Change = { row: string; right: Right; value: 0 | 1 };

/**
 * A role's permissions, including changes that are still being saved. Each change is shown
 * immediately, and undone if its save fails.
 */
export function useRights(role: Role) {
  const place = `role ${role.id}`;
  const { jobs, failed, run } = useJobs<Change>(place, roleTitle(role), FAILURE_SHOWS_MS);
  // Leaving out jobs that no longer run is what undoes a failed change: the role's own value shows
  // again.
  const changes = jobs.filter(({ status }) => status === 'running').map(({ content }) => content);
  const changesIn = (row: RolePermission) => changes.filter((one) => one.row === keyOfRow(row));

  return {
    rows: rowsByLabel(role).map((row) =>
      changesIn(row).reduce((now, { right, value }) => ({ ...now, [right]: value }), row),
    ),
    isSaving: (row: RolePermission, right: Right) =>
      changesIn(row).some((one) => one.right === right),
    failed: !!failed,
    toggle: (row: RolePermission, right: Right) => {
      // The new value is the opposite of what the given row holds, so pass a row from `rows`,
      // which includes running changes. If the role has 0 and a change to 1 is running, that row
      // gives 0, while the role's own row would give 1 again.
      const value = isGranted(row, right) ? 0 : 1;
      // Role, row and right together make the name, such as "role 7 2 u", so each permission has
      // its own name and turn.
      const name = `${place} ${keyOfRow(row)} ${right}`;
      void run(name, () => saveRight(role, row, right, value), 'Could not save permission', {
        content: { row: keyOfRow(row), right, value },
        whyNot: 'You may not have access.',
        inline: true,
        turn: name,
      });
    },
  };
}
