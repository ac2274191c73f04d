/*
 * Turns the id in the route into the page of one opportunity. A missing id ends at the not-found
 * page; otherwise the record and the pipelines are queried side by side. `RecordView` gets only
 * the opportunity's query, so the pipelines do not hold up the page: the details can start with an
 * empty list and receive the real one on a later render.
 */
import { useRouteId } from '@/core/navigation/route-params';
import { opportunityAddress, opportunityIn } from '@/corvane/customers/opportunities/api';
import { useQuery } from '@/corvane/kit/data/use-query';
import { useGoBack } from '@/corvane/kit/navigation/use-go-back';
import { NotFound } from '@/corvane/kit/ui/not-found';
import { RecordView } from '@/corvane/kit/ui/record-view';
import { Screen } from '@/corvane/kit/ui/screen';
import { pipelinesIn, type Pipeline } from '@/corvane/records/opportunities/opportunity';

import { PageHeader } from '../page-header';
import { OpportunityDetail } from './opportunity-detail';

export function OpportunityDetailScreen() {
  const id = useRouteId();
  if (!id) {
    return (
      <NotFound title="Opportunity" message="Opportunity not found" fallbackHref="/opportunities" />
    );
  }
  // The key makes React build a new screen when the id changes, say from 5 to 6, so the open tab
  // and other state of 5 are not carried over.
  return <OpportunityScreen key={id} id={id} />;
}

/**
 * One shared array, so that the prop keeps its identity across renders until the pipelines are
 * there.
 */
const NO_PIPELINES: Pipeline[] = [];

function OpportunityScreen({ id }: { id: number }) {
  const goBack = useGoBack('/opportunities');
  const opportunity = useQuery(opportunityAddress(id), undefined, opportunityIn);
  const pipelines = useQuery('admin/pipelines', undefined, pipelinesIn);
  return (
    <Screen>
      <PageHeader
        title={opportunity.data?.name || 'Opportunity'}
        icon="close"
        label="Close"
        onPress={goBack}
      />
      <RecordView
        query={opportunity}
        loading="Loading opportunity…"
        missing="Opportunity not found"
      >
        {(record) => (
          <OpportunityDetail
            opportunity={record}
            pipelines={pipelines.data ?? NO_PIPELINES}
            refreshing={opportunity.refreshing}
            refetch={opportunity.refetch}
          />
        )}
      </RecordView>
    </Screen>
  );
}
