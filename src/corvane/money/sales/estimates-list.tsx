/*
 * Shows the estimates from a paginated server list as cards, with a floating button that opens the
 * estimate builder. The list's state goes to the row list as a whole, which also gets the texts
 * for loading and for an empty result. Pressing a card opens that estimate by its id.
 */
import { listOf } from '@/corvane/kit/data/list-of';
import { usePaginatedList } from '@/corvane/kit/data/use-paginated-list';
import { useRouter } from '@/corvane/kit/navigation/router';
import { FloatingButton } from '@/corvane/kit/ui/floating-button';
import { RowList } from '@/corvane/kit/ui/row-list';
import type { Estimate } from '@/corvane/records/estimates/estimate';
import { EstimateCard } from '@/corvane/records/estimates/estimate-card';
import { usePipeline } from '@/corvane/records/orders/use-pipeline';

export function EstimatesList() {
  const router = useRouter();
  const estimates = usePaginatedList('admin/estimates', null, listOf<Estimate>);
  // Called once here and handed to each card, so that the cards share one pipeline.
  const pipeline = usePipeline('estimate');
  return (
    <>
      <RowList
        list={estimates}
        loading="Loading estimates…"
        empty="No estimates found"
        emptyIcon="document-text-outline"
        renderRow={(estimate) => (
          <EstimateCard
            estimate={estimate}
            pipeline={pipeline}
            onPress={() => router.push(`/estimates/${estimate.id}`)}
          />
        )}
      />
      <FloatingButton
        icon="add"
        label="New estimate"
        onPress={() => router.push('/estimate-builder')}
      />
    </>
  );
}
