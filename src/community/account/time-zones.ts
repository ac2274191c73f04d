import { zoneName } from '@/core/format/formatters';
import { zonaDispositivo } from '@/core/preferences/use-preferences';

import { IANA_ZONES } from './iana-zones';

/** Every time zone to choose from: the device's own first, then UTC. */
export function timeZones(): string[] {
  const known = Intl.supportedValuesOf ? Intl.supportedValuesOf('timeZone') : IANA_ZONES;
  return [...new Set([zonaDispositivo(), 'UTC', ...known])];
}

/** Searches a time zone by its displayed name, in which spaces replace the underscores. */
export const zoneMatches = (zone: string, search: string): boolean =>
  zoneName(zone).toLowerCase().includes(search.toLowerCase());
