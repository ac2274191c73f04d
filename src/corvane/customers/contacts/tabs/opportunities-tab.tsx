import { OpportunityRow } from '@/corvane/customers/opportunities/opportunity-row';
import { listOf } from '@/corvane/kit/data/list-of';
import { rowsOfQuery } from '@/corvane/kit/data/row-source';
import { useQuery } from '@/corvane/kit/data/use-query';
import { useRouter } from '@/corvane/kit/navigation/router';
import { RowList } from '@/corvane/kit/ui/row-list';
import type { Opportunity } from '@/corvane/records/opportunities/opportunity';

import type { ContactTabProps } from './tab-props';

export function OpportunitiesTab({ contactId }: Pick<ContactTabProps, 'contactId'>) {
  const router = useRouter();
  const asked = { person_id: contactId };
  const opportunities = useQuery('admin/opportunities', asked, listOf<Opportunity>);
  return (
    <RowList
      list={rowsOfQuery(opportunities)}
      loading="Loading opportunities…"
      empty="No opportunities for this contact."
      emptyIcon="trending-up-outline"
      renderRow={(opportunity) => (
        <OpportunityRow
          opportunity={opportunity}
          onPress={() => router.push(`/opportunities/${opportunity.id}`)}
        />
      )}
    />
  );
}
