import type { SignedInUser } from '@/core/session/types';
import type { ClockEntry } from '@/corvane/live/clock/clock-entry';

/** What there is to do next: begin the day, work, come back from a break, or end a day whose order is done. */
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
