import { isRecord } from '@/core/api/answers';
import { joined } from '@/corvane/kit/format/words';

import type { FieldSource, Payload, PayloadField } from './report';

export type YesNo = 'yes' | 'no';

/** The fields of the production manager's report. */
export type PmForm = {
  /** The name of the shop that the report is for. */
  location: string;
  /** Whether any finished product was returned or rejected today. */
  quality_rejected: YesNo | null;
  areas_clean: YesNo | null;
  blockers: string;
};

/**
 * For each field, whether the server or a person filled it in. Sent back to the server unchanged.
 */
export type PmSources = Partial<Record<keyof PmForm | 'summary' | 'issues', FieldSource>>;

export const PM_FORM_ID = 'CRVN-FRM-PROD-D01';
export const PM_PAYLOAD_VERSION = 3;

const TEXT_FIELDS = ['location', 'blockers'] as const;
const YES_NO_FIELDS = ['quality_rejected', 'areas_clean'] as const;

export const emptyPmForm = (): PmForm => ({
  location: '',
  quality_rejected: null,
  areas_clean: null,
  blockers: '',
});

export const isYesNo = (value: unknown): value is YesNo => value === 'yes' || value === 'no';

/** Reads a field of the report. A value without a source counts as entered by a person. */
export function readField(
  payload: Payload | null | undefined,
  key: string,
  fallback: unknown,
): PayloadField {
  const field = payload?.[key];
  if (field == null) return { value: fallback, source: 'manual' };
  if (!isRecord(field) || !('value' in field && 'source' in field)) {
    return { value: field, source: 'manual' };
  }
  return {
    value: field.value ?? fallback,
    source: field.source === 'system' ? 'system' : 'manual',
  };
}

export const writeField = (value: unknown, source: FieldSource = 'manual'): PayloadField => ({
  value,
  source,
});

export function payloadToForm(payload?: Payload | null): { form: PmForm; sources: PmSources } {
  const form = emptyPmForm();
  const sources: PmSources = { summary: readField(payload, 'summary', null).source };
  for (const key of TEXT_FIELDS) {
    const { value, source } = readField(payload, key, '');
    form[key] = ['string', 'number', 'boolean'].includes(typeof value) ? String(value) : '';
    sources[key] = source;
  }
  for (const key of YES_NO_FIELDS) {
    const { value, source } = readField(payload, key, null);
    form[key] = isYesNo(value) ? value : null;
    sources[key] = source;
  }
  return { form, sources };
}

export const formToPayload = (form: PmForm, sources: PmSources): Payload => ({
  location: writeField(form.location, sources.location),
  blockers: writeField(form.blockers, sources.blockers),
  quality_rejected: writeField(form.quality_rejected, sources.quality_rejected),
  areas_clean: writeField(form.areas_clean, sources.areas_clean),
  summary: writeField(buildSummary(form), sources.summary),
  issues: writeField(issuesOf(form), sources.issues),
});

const QUALITY = { no: 'Sin piezas rechazadas.', yes: 'HUBO piezas rechazadas.' };
const AREAS = { yes: 'Areas limpias y ordenadas.', no: 'Areas NO quedaron limpias.' };

/** The report as text, for display in lists. Its last line is JSON for other programs. */
function buildSummary({ location, quality_rejected, areas_clean, blockers }: PmForm): string {
  const sentences = [
    `Reporte de produccion (${PM_FORM_ID}).`,
    location && `Taller: ${location}.`,
    quality_rejected ? QUALITY[quality_rejected] : 'Calidad sin contestar.',
    areas_clean ? AREAS[areas_clean] : 'Areas sin contestar.',
    blockers.trim() && `Blockers: ${blockers.trim()}`,
  ];
  const marks = JSON.stringify({ v: PM_PAYLOAD_VERSION, form_id: PM_FORM_ID });
  return `${joined(sentences, ' ')}\n${marks}`;
}

/** The report's issues: each line of the remarks is one. */
const issuesOf = ({ blockers }: PmForm) =>
  blockers
    .split('\n')
    .map((line) => line.trim())
    .filter(Boolean)
    .map((text) => ({ text, escalated_to_state_partner: false }));

/** Whether remarks are required: products were returned, or the work areas weren't clean. */
export const needsExplanation = ({ quality_rejected, areas_clean }: PmForm): boolean =>
  quality_rejected === 'yes' || areas_clean === 'no';

export type Problem = { key: 'answerBoth' | 'explainBad' };

export function validateProductionManager(form: PmForm): {
  canSubmit: boolean;
  problems: Problem[];
} {
  const problems: Problem[] = [];
  if (!form.quality_rejected || !form.areas_clean) problems.push({ key: 'answerBoth' });
  if (needsExplanation(form) && !form.blockers.trim()) problems.push({ key: 'explainBad' });
  return { canSubmit: problems.length === 0, problems };
}
