import type { PersonPictures } from '@/core/ui/image-url';
import { listOf } from '@/corvane/kit/data/list-of';
import type { Contact } from '@/corvane/records/contacts/contact';

type Named = { name?: string | null; lastname?: string | null };

export type PipelineStage = {
  id: number;
  name?: string | null;
  /** The label of a stage without a name. */
  description?: string | null;
  position?: number | null;
  /** Whether the stage is shown: 0 hides it. */
  status?: number | string | null;
  pipeline_id?: number | null;
};

export type Pipeline = { id: number; name?: string | null; stages?: PipelineStage[] | null };

export type OpportunityNote = {
  id: number;
  content?: string | null;
  /** The note's text in older records, instead of `content`. */
  description?: string | null;
  user?: { name?: string | null } | null;
  created_at?: string | null;
};

/**
 * A sales opportunity with one contact, in one stage of a pipeline. Lists may return only some of these
 * fields.
 */
export type Opportunity = {
  id: number;
  name?: string | null;
  /** The opportunity's value in US dollars. */
  value?: number | string | null;
  /** The probability of winning, in percent. */
  probability?: number | null;
  /** The status: "open", "won", "lost" or "abandoned". A missing status means "open". */
  status?: string | null;
  lost_reason?: string | null;
  source?: string | null;
  /** The tags in the server's format. Use `tagList` to read them. */
  tags?: unknown;
  person_id?: number | null;
  person?: Partial<Contact> | string | null;
  /** The contact in older lists. */
  client?: Named | string | null;
  company_id?: number | null;
  company?: { id: number; name?: string | null } | null;
  pipeline_id?: number | null;
  pipeline_stage_id?: number | null;
  pipeline_stage?: { name?: string | null } | null;
  /** `pipeline_stage` and `pipeline_stage_id` as older responses name them. */
  stage?: { name?: string | null } | null;
  stage_id?: number | null;
  project_manager_person_id?: number | null;
  project_manager?: (PersonPictures & Named) | null;
  project_manager_person?: (PersonPictures & Named) | null;
  tasks?: unknown[] | null;
  workstation?: { company_name?: string | null } | null;
  created_at?: string | null;
};

/** The options for where an opportunity came from. Contacts have a different list. */
export const SOURCES = [
  'Website',
  'Referral',
  'Google',
  'Social Media',
  'Cold Call',
  'Trade Show',
  'Walk-In',
  'Other',
];

/** An opportunity's tags, which arrive as a list or as one text with commas. */
export function tagList({ tags }: Pick<Opportunity, 'tags'>): string[] {
  if (Array.isArray(tags)) return tags.filter(Boolean);
  if (typeof tags !== 'string') return [];
  return tags
    .split(',')
    .map((tag) => tag.trim())
    .filter(Boolean);
}

export const stageName = ({ id, name, description }: PipelineStage): string =>
  name || description || `Stage ${id}`;

export const pipelinesIn = (body: unknown): Pipeline[] =>
  listOf<Pipeline>(body).map((pipeline) => ({ ...pipeline, stages: listOf(pipeline.stages) }));

/** The opportunity's pipeline, else the one that its stage belongs to, else the first. */
export function pipelineIdForOpportunity(
  { pipeline_id, pipeline_stage_id }: Pick<Opportunity, 'pipeline_id' | 'pipeline_stage_id'>,
  pipelines: Pipeline[],
): number | null {
  if (pipeline_id != null) return pipeline_id;
  const holder = pipelines.find(({ stages }) => stages?.some(({ id }) => id === pipeline_stage_id));
  return (holder ?? pipelines[0])?.id ?? null;
}
