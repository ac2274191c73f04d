import { errorMessage } from '@/core/api/errors';
import { failureWords } from '@/corvane/kit/data/failure-words';
import { counted } from '@/corvane/kit/format/words';

import type { ProspectLead } from './prospect';
import type { Counts } from './prospecting-api';

type Score = ProspectLead['score'];

/** Rates a lead by its score: hot, warm, cold or unscored. */
export function tierMeta(score: Score): { tier: string; label: string } {
  if (score == null) return { tier: 'unscored', label: 'Unscored' };
  if (Number(score) >= 70) return { tier: 'hot', label: 'Hot' };
  if (Number(score) >= 40) return { tier: 'warm', label: 'Warm' };
  return { tier: 'cold', label: 'Cold' };
}

/** The leads that nobody has worked on yet, highest score first. */
export const newLeads = (leads: ProspectLead[]): ProspectLead[] =>
  leads
    .filter(({ corvane_status }) => corvane_status === 'new')
    .sort((a, b) => Number(b.score ?? -1) - Number(a.score ?? -1));

export function scanOutcome({ records_new, records_updated, records_found }: Counts): string {
  return `Google scan complete: ${records_new ?? 0} new, ${records_updated ?? 0} updated (${records_found ?? 0} found).`;
}

export function lookupOutcome(counts: Counts): string {
  const added = counts.records_updated ?? 0;
  const looked = counts.records_found ?? 0;
  if (added <= 0) return `Apollo: no new contacts across ${counted(looked, 'lead')}.`;
  const gained = counted(counts.records_new ?? 0, 'lead');
  return `Apollo: ${counted(added, 'contact')} across ${gained} (${looked} scanned).`;
}

/** An error message such as "Scan failed: Google is busy.", or `alone` if no reason is given. */
export function whyFailed(what: string, failure: unknown, alone = `${what}.`): string {
  const why = errorMessage(failure, '', '');
  return why ? `${what}: ${why}` : failureWords(failure, alone);
}
