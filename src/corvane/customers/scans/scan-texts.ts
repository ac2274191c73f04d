import type { PlanObject, Scan } from './scan';

export const FEET_PER_METRE = 3.28084;
const SQUARE_FEET_PER_SQUARE_METRE = 10.7639;

/** Formats a length with one decimal, such as "13.1". */
export const inMetres = (metres: number): string => metres.toFixed(1);
export const inFeet = (metres: number): string => inMetres(metres * FEET_PER_METRE);

/** The floor area of a scanned room, such as "135 ft²". */
export function formatArea({ stats }: Scan): string | null {
  const area = stats?.room_area_sqm;
  return area == null ? null : `${Math.round(Number(area) * SQUARE_FEET_PER_SQUARE_METRE)} ft²`;
}

/**
 * Formats dimensions as "13.1 × 16.4 × 8.2 ft (4.0 × 5.0 × 2.5 m)". Null if fewer than two are
 * known.
 */
export function formatDimensions({ dimensions }: Scan): string | null {
  const { width_m, length_m, height_m } = dimensions ?? {};
  const lengths = [width_m, length_m, height_m].flatMap((one) =>
    one == null ? [] : [Number(one)],
  );
  if (lengths.length < 2) return null;
  return `${lengths.map(inFeet).join(' × ')} ft (${lengths.map(inMetres).join(' × ')} m)`;
}

const kinds = new Intl.Collator();

/** The furniture by kind, the most frequent first: "2 chair · 1 table". */
export function summarizeObjects(objects: PlanObject[] | null | undefined): string {
  const counts = new Map<string, number>();
  for (const { category } of objects ?? []) {
    const kind = category?.trim() || 'item';
    counts.set(kind, (counts.get(kind) ?? 0) + 1);
  }
  return [...counts]
    .sort(([a, many], [b, more]) => more - many || kinds.compare(a, b))
    .map(([kind, count]) => `${count} ${kind}`)
    .join(' · ');
}

const KB = 1024;
const MB = 1024 * KB;

/** Formats a file size, such as "2 KB" or "1.4 MB". Null if the size is unknown. */
export function formatFileSize(bytes: number | null | undefined): string | null {
  if (!bytes || bytes < 0) return null;
  if (bytes < KB) return `${bytes} B`;
  if (bytes < MB) return `${Math.round(bytes / KB)} KB`;
  return `${(bytes / MB).toFixed(1)} MB`;
}
