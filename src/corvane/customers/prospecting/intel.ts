import { isRecord, type Fields } from '@/core/api/answers';

import type { ProspectLead } from './prospect';

/*
 * AI research comes in any shape: a plain or bulleted text, a list of texts, or a list of records.
 * `asIntelText` reads only plain text, `asIntelList` all of these.
 */

export function asIntelText(value: unknown): string | null {
  if (typeof value === 'string') return value.trim() || null;
  return typeof value === 'number' || typeof value === 'boolean' ? String(value) : null;
}

export function asIntelList(value: unknown): string[] {
  const parts = Array.isArray(value) ? value.map(entryText) : splitText(value);
  return parts.map((part) => part.trim()).filter(Boolean);
}

const splitText = (value: unknown) => (typeof value === 'string' ? value.split(/\r?\n|[·•]/) : []);

function entryText(entry: unknown): string {
  const said = isRecord(entry)
    ? (entry.pushback ?? entry.text ?? entry.handling ?? entry.summary)
    : entry;
  return String(said ?? '');
}

/** The fields of a lead that AI research fills in. */
export const INTEL = [
  'pain_relevance',
  'sales_strategy',
  'talking_points',
  'objections',
  'known_events',
  'awards',
  'media_mentions',
] as const;

/**
 * The research fields of a lead or of a research response. Missing fields become null, which clears
 * them.
 */
export const intelIn = (said: Fields): Partial<ProspectLead> =>
  Object.fromEntries(INTEL.map((name) => [name, said[name] ?? null]));
