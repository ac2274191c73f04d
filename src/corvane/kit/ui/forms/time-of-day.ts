export type Half = 'AM' | 'PM';

/** A 12-hour time. */
type ClockTime = { hour: number; minute: number; half: Half };

/** Parses a time such as "13:05". Falls back to 9:00 AM. */
export function readTime(value: string): ClockTime {
  const match = /^(\d{1,2}):(\d\d)$/.exec(value.trim());
  const hour = Math.min(23, Number(match?.[1] ?? 9));
  const minute = Math.min(59, Number(match?.[2] ?? 0));
  return { hour: hour % 12 || 12, minute, half: hour < 12 ? 'AM' : 'PM' };
}

export function writeTime({ hour, minute, half }: ClockTime): string {
  return `${twoDigits((hour % 12) + (half === 'PM' ? 12 : 0))}:${twoDigits(minute)}`;
}

/** Formats a time as "1:05 PM". */
export function timeInWords({ hour, minute, half }: ClockTime): string {
  return `${hour}:${twoDigits(minute)} ${half}`;
}

export const twoDigits = (n: number) => String(n).padStart(2, '0');
