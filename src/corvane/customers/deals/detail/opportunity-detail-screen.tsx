/*
 * Opens the page of the deal whose id is in the route. The outer component checks the id, and
 * DealScreen reads the deal and the pipelines and passes them to DealDetail.
 */
import { useRouteId } from '@/core/navigation/route-params';
import { dealAddress, dealIn } from '@/corvane/customers/deals/api';
import { useQuery } from '@/corvane/kit/data/use-query';
import { useGoBack } from '@/corvane/kit/navigation/use-go-back';
import { NotFound } from '@/corvane/kit/ui/not-found';
import { RecordView } from '@/corvane/kit/ui/record-view';
import { Screen } from '@/corvane/kit/ui/screen';
import { pipelinesIn, type Pipeline } from '@/corvane/records/deals/deal';

import { PageHeader } from '../page-header';
import { DealDetail } from './deal-detail';

export function OpportunityDetailScreen() {
  const id = useRouteId();
  // Checked before DealScreen is mounted, so its queries never start without an id.
  if (!id) {
    return (
      <NotFound title="Opportunity" message="Opportunity not found" fallbackHref="/opportunities" />
    );
  }
  // The key remounts the screen for another id, so the open tab and other local state don't pass
  // from one deal to the next.
  return <DealScreen key={id} id={id} />;
}

const NO_PIPELINES: Pipeline[] = [];

function DealScreen({ id }: { id: number }) {
  const goBack = useGoBack('/opportunities');
  const deal = useQuery(dealAddress(id), undefined, dealIn);
  // Read beside the deal, not before it: the deal is shown with an empty list until the pipelines
  // arrive.
  const pipelines = useQuery('admin/pipelines', undefined, pipelinesIn);
  return (
    <Screen>
      <PageHeader
        title={deal.data?.name || 'Opportunity'}
        icon="close"
        label="Close"
        onPress={goBack}
      />
      <RecordView query={deal} loading="Loading opportunity…" missing="Opportunity not found">
        {(record) => (
          <DealDetail
            deal={record}
            pipelines={pipelines.data ?? NO_PIPELINES}
            refreshing={deal.refreshing}
            refetch={deal.refetch}
          />
        )}
      </RecordView>
    </Screen>
  );
}
