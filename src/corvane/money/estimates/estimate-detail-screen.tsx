import { useState } from 'react';

import { useRouteId } from '@/core/navigation/route-params';
import { useQuery } from '@/corvane/kit/data/use-query';
import { useOnReturn } from '@/corvane/kit/navigation/use-on-return';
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
  return <EstimateOf key={id} id={id} />;
}

function EstimateOf({ id }: { id: number }) {
  const query = useQuery(estimatePath(id), undefined, estimateIn);
  const [deleted, setDeleted] = useState(false);
  const { data, refreshing, error, refetch } = query;
  // What was done to it shows only once it is read again: until then it could be done twice.
  const isCurrent = !refreshing && error === null && !deleted;
  useOnReturn(refetch);

  return (
    <Screen>
      <ScreenHeader title={`Estimate #${data ? estimateNumber(data) : id}`} fallbackHref="/" />
      <RecordView query={query} loading="Loading estimate…" missing="Estimate not found">
        {(estimate) => (
          <EstimateDetail
            estimate={estimate}
            isCurrent={isCurrent}
            reread={() => {
              refetch();
            }}
            onDeleted={() => {
              setDeleted(true);
            }}
          />
        )}
      </RecordView>
    </Screen>
  );
}
