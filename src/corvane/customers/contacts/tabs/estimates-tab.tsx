import { path } from '@/core/api/path';
import { listOf } from '@/corvane/kit/data/list-of';
import { rowsOfQuery } from '@/corvane/kit/data/row-source';
import { useQuery } from '@/corvane/kit/data/use-query';
import { useOpenRoute } from '@/corvane/kit/navigation/use-open-route';
import { RowList } from '@/corvane/kit/ui/row-list';
import type { Estimate } from '@/corvane/records/estimates/estimate';
import { EstimateCard } from '@/corvane/records/estimates/estimate-card';
import { usePipeline } from '@/corvane/records/orders/use-pipeline';

import type { ContactTabProps } from './tab-props';

export function EstimatesTab({ contactId }: Pick<ContactTabProps, 'contactId'>) {
  const openRoute = useOpenRoute();
  const asked = { person_id: contactId, per_page: 50 };
  const estimates = useQuery('admin/estimates', asked, listOf<Estimate>);
  const pipeline = usePipeline('estimate');
  return (
    <RowList
      list={rowsOfQuery(estimates)}
      loading="Loading estimates…"
      empty="No estimates for this contact."
      emptyIcon="document-text-outline"
      renderRow={(estimate) => (
        <EstimateCard
          estimate={estimate}
          pipeline={pipeline}
          onPress={() => openRoute(estimateRoute(estimate.id))}
        />
      )}
    />
  );
}

const estimateRoute = (id: number) => path`/estimates/${id}`;
