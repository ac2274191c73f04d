/** Converts a duration such as "08:30:00" to seconds. Any other text results in 0. */
export function timeStringToSeconds(text: string | null | undefined): number {
  const parts = typeof text === 'string' ? text.split(':').map(Number) : [];
  const [hours = 0, minutes = 0, seconds = 0] = parts;
  const total = hours * 3600 + minutes * 60 + seconds;
  return parts.length === 3 && Number.isFinite(total) ? total : 0;
}

/** Formats seconds as "08:30:00". The hours can have three digits, as in "100:00:00". */
export function secondsToTimeString(seconds: number): string {
  const whole = Math.max(0, Math.floor(seconds));
  return [whole / 3600, (whole / 60) % 60, whole % 60]
    .map((part) => String(Math.floor(part)).padStart(2, '0'))
    .join(':');
}

/** Formats seconds as "1h 2m". */
export function secondsToHm(seconds: number): string {
  const minutes = Math.floor(Math.max(0, seconds) / 60);
  return `${Math.floor(minutes / 60)}h ${minutes % 60}m`;
}
