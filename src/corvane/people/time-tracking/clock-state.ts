import type { SignedInUser } from '@/core/session/types';
import type { ClockEntry } from '@/corvane/live/clock/clock-entry';

/**
 * The state of the user's time clock: not clocked in, working, on a break, or not yet clocked out
 * although the order is completed.
 */
type ClockState = 'ready' | 'working' | 'break' | 'completed';

export function clockState(entry: ClockEntry | null): ClockState {
  if (entry?.status === 'Stop') return 'completed';
  if (entry?.status === 'Pause') return 'break';
  return entry?.check_in ? 'working' : 'ready';
}

export const readName = (user: SignedInUser | null): string =>
  user?.name || user?.person?.name || 'User';

export const readRole = (user: SignedInUser | null): string =>
  user?.role?.name || user?.person?.role?.name || 'Team Member';
