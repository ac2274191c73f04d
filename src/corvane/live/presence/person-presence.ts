import { parseServerDate } from '@/core/dates/server-date';

export type PersonPresence = {
  online: boolean;
  /** When the person's last connection ended. */
  lastSeen: string | null;
  lastActive: string | null;
};

export const ACTIVE_WINDOW_MS = 120_000;
export const ACTIVE_NOW = 'Active now';

/** Whether the person is online, or was active within `ACTIVE_WINDOW_MS`. */
export function isActiveNow({ online, lastActive }: PersonPresence): boolean {
  const active = parseServerDate(lastActive);
  return online || (!!active && Date.now() - active.getTime() <= ACTIVE_WINDOW_MS);
}

/** "Active now", "Active 5m ago" and so on; null when nothing is known. */
export function presenceLabelFor(
  presence: PersonPresence,
  relativeTime: (time: string) => string,
): string | null {
  if (isActiveNow(presence)) return ACTIVE_NOW;
  const last = presence.lastActive ?? presence.lastSeen;
  const ago = last && relativeTime(last);
  if (!ago) return null;
  return ago === 'just now' ? 'Active just now' : `Active ${ago.replace(/ ago$/, '')} ago`;
}
