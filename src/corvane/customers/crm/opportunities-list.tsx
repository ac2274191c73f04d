import { StyleSheet } from 'react-native';

import { OpportunityRow } from '@/corvane/customers/opportunities/opportunity-row';
import { listOf } from '@/corvane/kit/data/list-of';
import { usePaginatedList } from '@/corvane/kit/data/use-paginated-list';
import { useRouter } from '@/corvane/kit/navigation/router';
import { spacing } from '@/corvane/kit/theme/tokens';
import { Button } from '@/corvane/kit/ui/button';
import { RowList } from '@/corvane/kit/ui/row-list';
import type { Opportunity } from '@/corvane/records/opportunities/opportunity';

/** The list of all opportunities, including won and lost ones. */
export function OpportunitiesList() {
  const router = useRouter();
  const opportunities = usePaginatedList('admin/opportunities', null, listOf<Opportunity>);
  return (
    <RowList
      list={opportunities}
      loading="Loading opportunities…"
      empty="No opportunities found"
      emptyIcon="trending-up-outline"
      header={
        <Button
          title="Open pipeline board"
          icon="grid-outline"
          kind="secondary"
          style={styles.board}
          onPress={() => router.push('/opportunities')}
        />
      }
      renderRow={(opportunity) => (
        <OpportunityRow
          opportunity={opportunity}
          onPress={() => router.push(`/opportunities/${opportunity.id}`)}
        />
      )}
    />
  );
}

const styles = StyleSheet.create({
  board: { marginHorizontal: spacing.lg, marginBottom: spacing.md },
});
