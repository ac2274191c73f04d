import { useState } from 'react';

import { listOf } from '@/corvane/kit/data/list-of';
import { usePaginatedList } from '@/corvane/kit/data/use-paginated-list';
import { useQuery } from '@/corvane/kit/data/use-query';
import { formatMoney } from '@/corvane/kit/format/money';
import { displayText } from '@/corvane/kit/ui/display-text';
import { Header } from '@/corvane/kit/ui/header';
import { IconButton } from '@/corvane/kit/ui/icon-button';
import { ListItem } from '@/corvane/kit/ui/list-item';
import { RowList } from '@/corvane/kit/ui/row-list';
import { Screen } from '@/corvane/kit/ui/screen';
import { AddOpportunityModal } from '@/corvane/records/deals/add-opportunity-modal';
import type { Opportunity, Pipeline } from '@/corvane/records/deals/deal';

export function OpportunitiesScreen() {
  const deals = usePaginatedList('admin/opportunities', null, listOf<Opportunity>);
  const pipelines = useQuery('admin/pipelines', undefined, listOf<Pipeline>);
  const [adding, setAdding] = useState(false);

  const add = () => {
    if (pipelines.error) pipelines.refetch();
    setAdding(true);
  };
  return (
    <Screen>
      <Header
        title="Opportunities"
        right={<IconButton icon="add" label="Add opportunity" circled onPress={add} />}
      />
      <RowList
        list={deals}
        loading="Loading opportunities…"
        empty="No opportunities found"
        emptyIcon="trending-up-outline"
        renderRow={(deal) => (
          <ListItem
            icon="trending-up"
            title={deal.name || `Opportunity #${deal.id}`}
            subtitle={displayText(deal.person) || displayText(deal.client)}
            meta={formatMoney(deal.value)}
            status={deal.pipeline_stage?.name ?? deal.stage?.name}
          />
        )}
      />
      <AddOpportunityModal
        visible={adding}
        pipelines={pipelines.data ?? []}
        onClose={() => setAdding(false)}
        onCreated={() => {
          setAdding(false);
          deals.refresh();
        }}
      />
    </Screen>
  );
}
