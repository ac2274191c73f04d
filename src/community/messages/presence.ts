import { parseServerDate } from '@/core/dates/server-date';
import { formatDateAs } from '@/core/format/formatters';

import type { ChatPresence } from './api';
import { MOMENT } from './moment-format';

/** "En línea", or when the member was last online; null if that isn't known. */
export function presenceLine(presence: ChatPresence, person: number): string | null {
  if (presence.online?.some((id) => Number(id) === person)) return 'En línea';
  const moments = [presence.last_seen?.[person], presence.last_active?.[person]]
    .map(parseServerDate)
    .filter((date) => date !== null);
  if (!moments.length) return null;
  const last = new Date(Math.max(...moments.map(Number)));
  return `Últ. conexión: ${formatDateAs(last, 'es', MOMENT)}`;
}
