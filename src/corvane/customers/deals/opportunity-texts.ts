import { displayText } from '@/corvane/kit/ui/display-text';
import type { Opportunity } from '@/corvane/records/deals/deal';

/** The stage that a deal stands in, as far as its record tells. */
export function stageLabel(deal: Opportunity): string | undefined {
  const { pipeline_stage, stage, pipeline_stage_id, stage_id } = deal;
  const id = pipeline_stage_id ?? stage_id;
  return pipeline_stage?.name || stage?.name || (id == null ? undefined : `Stage ${id}`);
}

/** Whom a deal is with, or an empty text. */
export const dealCustomer = ({ person, client }: Opportunity): string =>
  displayText(person) || displayText(client);
