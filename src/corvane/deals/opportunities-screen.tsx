/*
 * Lists the opportunities page by page and lets the user add one. The pipelines are read
 * separately as soon as the screen opens, because the modal needs them for its form. Once the
 * modal reports a new opportunity, it is closed and the list is refreshed.
 */
import { useState } from 'react';

import { listOf } from '@/corvane/data/list-of';
import { usePaginatedList } from '@/corvane/data/use-paginated-list';
import { useQuery } from '@/corvane/data/use-query';
import { formatMoney } from '@/corvane/format/money';
import { displayText } from '@/corvane/ui/display-text';
import { Header } from '@/corvane/ui/header';
import { IconButton } from '@/corvane/ui/icon-button';
import { ListItem } from '@/corvane/ui/list-item';
import { RowList } from '@/corvane/ui/row-list';
import { Screen } from '@/corvane/ui/screen';

import { AddOpportunityModal } from './add-opportunity-modal';
import type { Opportunity, Pipeline } from './deal';

export function OpportunitiesScreen() {
  const deals = usePaginatedList('admin/opportunities', null, listOf<Opportunity>);
  // `data` is null until the first success, so the modal is given an empty list until then.
  const pipelines = useQuery('admin/pipelines', undefined, listOf<Pipeline>);
  const [adding, setAdding] = useState(false);

  // Opening the modal is also the chance to repeat a failed read of the pipelines. It opens
  // without waiting, and the pipelines reach it with a later render.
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
          // The list is read again instead of being extended by hand, so the new row shows what
          // the server holds.
          deals.refresh();
        }}
      />
    </Screen>
  );
}
