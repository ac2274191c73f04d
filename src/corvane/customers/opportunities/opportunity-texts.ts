import { displayText } from '@/corvane/kit/ui/display-text';
import type { Opportunity } from '@/corvane/records/opportunities/opportunity';

/** The name of an opportunity's stage, or its id if the record doesn't include the name. */
export function stageLabel(opportunity: Opportunity): string | undefined {
  const { pipeline_stage, stage, pipeline_stage_id, stage_id } = opportunity;
  const id = pipeline_stage_id ?? stage_id;
  return pipeline_stage?.name || stage?.name || (id == null ? undefined : `Stage ${id}`);
}

/** The name of an opportunity's customer. Empty if unknown. */
export const opportunityCustomer = ({ person, client }: Opportunity): string =>
  displayText(person) || displayText(client);
