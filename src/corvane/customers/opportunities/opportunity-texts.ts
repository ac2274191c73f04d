import { displayText } from '@/corvane/kit/ui/display-text';
import type { Opportunity } from '@/corvane/records/opportunities/opportunity';

/** The stage that an opportunity stands in, as far as its record tells. */
export function stageLabel(opportunity: Opportunity): string | undefined {
  const { pipeline_stage, stage, pipeline_stage_id, stage_id } = opportunity;
  const id = pipeline_stage_id ?? stage_id;
  return pipeline_stage?.name || stage?.name || (id == null ? undefined : `Stage ${id}`);
}

/** Whom an opportunity is with, or an empty text. */
export const opportunityCustomer = ({ person, client }: Opportunity): string =>
  displayText(person) || displayText(client);
