/*
 * Draws an opportunity as a list item with its customer, amount and stage. An empty or missing
 * name is replaced by the id, as in "Opportunity #12", so the row still has a title.
 */
import { formatMoney } from '@/corvane/kit/format/money';
import { ListItem } from '@/corvane/kit/ui/list-item';
import type { Opportunity } from '@/corvane/records/opportunities/opportunity';

import { opportunityCustomer, stageLabel } from './opportunity-texts';

type Props = { opportunity: Opportunity; onPress?: () => void };

export const OpportunityRow = ({ opportunity, onPress }: Props) => (
  <ListItem
    icon="trending-up"
    title={opportunity.name || `Opportunity #${opportunity.id}`}
    subtitle={opportunityCustomer(opportunity)}
    meta={formatMoney(opportunity.value)}
    status={stageLabel(opportunity)}
    onPress={onPress}
  />
);
