/*
 * Shows the estimate named by the route, or a not-found page if the route has no usable id. The
 * outer component settles the id, so the inner one can load the record without handling its
 * absence.
 */
import { useRouteId } from '@/core/navigation/route-params';
import { useQuery } from '@/corvane/kit/data/use-query';
import { NotFound } from '@/corvane/kit/ui/not-found';
import { RecordView } from '@/corvane/kit/ui/record-view';
import { Screen } from '@/corvane/kit/ui/screen';
import { ScreenHeader } from '@/corvane/kit/ui/screen-header';

import { EstimateDetail } from './estimate-detail';
import { estimateNumber } from './estimate-texts';
import { estimateIn, estimatePath } from './estimates-api';

export function EstimateDetailScreen() {
  const id = useRouteId();
  if (!id) return <NotFound title="Estimate" message="Estimate not found" fallbackHref="/" />;
  // The key remounts the view when the id changes, so state such as the previewed PDF version
  // can't carry over to another estimate.
  return <EstimateOf key={id} id={id} />;
}

function EstimateOf({ id }: { id: number }) {
  const query = useQuery(estimatePath(id), undefined, estimateIn);
  const { data } = query;
  return (
    <Screen>
      <ScreenHeader title={`Estimate #${data ? estimateNumber(data) : id}`} fallbackHref="/" />
      <RecordView query={query} loading="Loading estimate…" missing="Estimate not found">
        {(estimate) => <EstimateDetail estimate={estimate} />}
      </RecordView>
    </Screen>
  );
}
