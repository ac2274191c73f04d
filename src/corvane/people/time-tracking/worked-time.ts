import { recordsOf } from '@/core/api/answers';
import type { ClockEntry } from '@/corvane/live/clock/clock-entry';
import { timeStringToSeconds } from '@/corvane/records/time/durations';

import { parseApiDate } from './zoned-times';

type Entry = ClockEntry | null | undefined;
type Breaks = ClockEntry['breack_check_ins'];

const breaksIn = (breaks?: Breaks | null) => recordsOf<NonNullable<Breaks>[number]>(breaks);

/** The seconds worked in a shift so far. A break is only deducted once it has ended. */
export function workedElapsedSeconds(entry: Entry): number {
  const sinceStart = secondsBetween(parseApiDate(entry?.check_in), new Date());
  const paused = breaksIn(entry?.breack_check_ins)
    .filter(({ check_out }) => check_out != null)
    .map(({ check_in, check_out }) =>
      secondsBetween(parseApiDate(check_in), parseApiDate(check_out)),
    );
  return Math.max(
    0,
    paused.reduce((left, seconds) => left - seconds, sinceStart),
  );
}

/** The seconds since the open break began. Uses the latest if several are open. */
export function breakElapsedSeconds(breaks: Breaks | null): number {
  const starts = breaksIn(breaks)
    .filter(({ check_out }) => !check_out)
    .map(({ check_in }) => parseApiDate(check_in)?.getTime() ?? 0);
  const latest = Math.max(0, ...starts);
  return latest ? Math.max(0, secondsBetween(new Date(latest), new Date())) : 0;
}

/** Compares instants, so that daylight saving changes don't distort the duration. */
const secondsBetween = (from: Date | null, to: Date | null): number =>
  from && to ? Math.floor((to.getTime() - from.getTime()) / 1000) : 0;

/** The pay for a time entry: hours times the entry's own hourly rate, or else the employee's. */
export function entryPay({ total_hours_worked, hourly_pay_rate, employee }: ClockEntry): number {
  const own = rateOf(hourly_pay_rate);
  const rate = own > 0 ? own : rateOf(employee?.hourly_pay);
  return (timeStringToSeconds(total_hours_worked) / 3600) * rate;
}

function rateOf(rate: number | string | null | undefined): number {
  const number = parseFloat(String(rate));
  return Number.isFinite(number) ? number : 0;
}

export function timesheetTotals(entries: ClockEntry[]): { totalSeconds: number; totalPay: number } {
  const sum = (of: (entry: ClockEntry) => number) =>
    entries.reduce((total, entry) => total + of(entry), 0);
  return {
    totalSeconds: sum(({ total_hours_worked }) => timeStringToSeconds(total_hours_worked)),
    totalPay: sum(entryPay),
  };
}
