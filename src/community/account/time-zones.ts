import { zonaDispositivo } from '@/core/preferences/use-preferences';

import { IANA_ZONES } from './iana-zones';

/** Every time zone to choose from: the device's own first, then UTC. */
export function zonasHorarias(): string[] {
  const known = Intl.supportedValuesOf ? Intl.supportedValuesOf('timeZone') : IANA_ZONES;
  return [...new Set([zonaDispositivo, 'UTC', ...known])];
}

/** "America/New_York" as people write it. */
export const nombreDeZona = (zona: string): string => zona.replaceAll('_', ' ');

/** Whether a zone's name holds what was searched for. */
export const zonaCoincide = (zona: string, busqueda: string): boolean =>
  nombreDeZona(zona).toLowerCase().includes(busqueda.toLowerCase());
