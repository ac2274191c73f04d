import { parseServerDate } from '@/core/dates/server-date';
import { formatDateAs } from '@/core/format/formatters';

import type { ChatPresence } from './api';
import { MOMENTO } from './moment-format';

/** "En línea", or when somebody was last there; nothing when that isn't known. */
export function lineaDePresencia(presencia: ChatPresence, persona: number): string | null {
  if (presencia.online.some((id) => Number(id) === persona)) return 'En línea';
  const momentos = [presencia.last_seen?.[persona], presencia.last_active?.[persona]]
    .map(parseServerDate)
    .filter((fecha) => fecha !== null);
  if (!momentos.length) return null;
  const ultimo = new Date(Math.max(...momentos.map(Number)));
  return `Últ. conexión: ${formatDateAs(ultimo, 'es', MOMENTO)}`;
}
