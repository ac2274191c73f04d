import { fullName } from '@/corvane/kit/format/names';
import { personAvatarUrl } from '@/corvane/kit/format/person-avatar';
import type { ClockEntry } from '@/corvane/live/clock/clock-entry';

import { parseApiDate } from './zoned-times';

const MINUTE = 60_000;

/**
 * Age from which a reported position counts as outdated, in ms. Positions are sent every four
 * minutes, so six were missed.
 */
export const STALE_AFTER_MS = 24 * MINUTE;

export type PingAge = { label: string; stale: boolean };

export function describePingAge(ping: string | null | undefined, now = Date.now()): PingAge | null {
  const time = parseApiDate(ping);
  if (!time) return null;
  // The age is never negative, even if the phone's clock is behind the server's.
  const age = Math.max(0, now - time.getTime());
  return { label: ageLabel(Math.floor(age / MINUTE)), stale: age > STALE_AFTER_MS };
}

function ageLabel(minutes: number): string {
  if (minutes < 1) return 'just now';
  if (minutes < 60) return `${minutes}m ago`;
  const hours = Math.floor(minutes / 60);
  return hours < 24 ? `${hours}h ago` : `${Math.floor(hours / 24)}d ago`;
}

/** A staff member who is clocked in. */
export type LiveEmployee = ReturnType<typeof mapEmployee>;

export function mapEmployee(entry: ClockEntry) {
  const { employee, status } = entry;
  const isActive = status === 'Play';
  return {
    id: entry.id,
    name: fullName(employee?.name, employee?.lastname, 'Unknown'),
    role: employee?.role?.name,
    photoUrl: personAvatarUrl(employee),
    isActive,
    statusLabel: isActive ? 'Active' : 'On Break',
    checkIn: entry.check_in,
    breakSince: entry.active_break?.check_in,
    lat: degrees(entry.latitude),
    lng: degrees(entry.longitude),
    freshness: describePingAge(entry.last_ping_at),
  };
}

function degrees(value: number | string | null | undefined): number | null {
  const number = parseFloat(String(value));
  return Number.isFinite(number) ? number : null;
}
