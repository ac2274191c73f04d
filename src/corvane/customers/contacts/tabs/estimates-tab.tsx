/*
 * Lists a contact's estimates as cards, each of which opens its estimate when pressed. The
 * estimates and the pipeline are loaded separately, and the list's loading and error states follow
 * the estimates alone.
 */
import { listOf } from '@/corvane/kit/data/list-of';
import { rowsOfQuery } from '@/corvane/kit/data/row-source';
import { useQuery } from '@/corvane/kit/data/use-query';
import { useRouter } from '@/corvane/kit/navigation/router';
import { RowList } from '@/corvane/kit/ui/row-list';
import type { Estimate } from '@/corvane/records/estimates/estimate';
import { EstimateCard } from '@/corvane/records/estimates/estimate-card';
import { usePipeline } from '@/corvane/records/orders/use-pipeline';

import type { ContactTabProps } from './tab-props';

export function EstimatesTab({ contactId }: Pick<ContactTabProps, 'contactId'>) {
  const router = useRouter();
  // One page of at most 50 estimates is asked for, and no further pages are loaded.
  const asked = { person_id: contactId, per_page: 50 };
  const estimates = useQuery('admin/estimates', asked, listOf<Estimate>);
  // Loaded once here and passed to each card, so the cards don't have to get it themselves.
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
          onPress={() => router.push(`/estimates/${estimate.id}`)}
        />
      )}
    />
  );
}
