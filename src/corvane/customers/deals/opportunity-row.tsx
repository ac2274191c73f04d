import { formatMoney } from '@/corvane/kit/format/money';
import { ListItem } from '@/corvane/kit/ui/list-item';
import type { Opportunity } from '@/corvane/records/deals/deal';

import { dealCustomer, stageLabel } from './opportunity-texts';

type Props = { deal: Opportunity; onPress?: () => void };

/** A deal in a plain list. */
export const OpportunityRow = ({ deal, onPress }: Props) => (
  <ListItem
    icon="trending-up"
    title={deal.name || `Opportunity #${deal.id}`}
    subtitle={dealCustomer(deal)}
    meta={formatMoney(deal.value)}
    status={stageLabel(deal)}
    onPress={onPress}
  />
);
