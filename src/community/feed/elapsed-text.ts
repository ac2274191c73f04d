import { parseServerDate } from '@/core/dates/server-date';
import { formatDateAs } from '@/core/format/formatters';

/** How long ago something was posted: "ahora", "hace 5 min", "hace 3 h", "hace 2 d", then the date. */
export function hace(written: string): string {
  const date = parseServerDate(written);
  if (!date) return '';
  const minutes = Math.floor((Date.now() - date.getTime()) / 60_000);
  if (minutes < 1) return 'ahora';
  if (minutes < 60) return `hace ${minutes} min`;
  const hours = Math.floor(minutes / 60);
  if (hours < 24) return `hace ${hours} h`;
  const days = Math.floor(hours / 24);
  return days < 7 ? `hace ${days} d` : formatDateAs(date);
}
