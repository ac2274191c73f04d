import type { ProspectLead } from '@/corvane/customers/prospecting/prospect';
import { formatScore } from '@/corvane/customers/prospecting/score';
import { listOf } from '@/corvane/kit/data/list-of';
import { usePaginatedList } from '@/corvane/kit/data/use-paginated-list';
import { useRouter } from '@/corvane/kit/navigation/router';
import { ListItem } from '@/corvane/kit/ui/list-item';
import { RowList } from '@/corvane/kit/ui/row-list';

/** Every restaurant that may become a customer. */
export function ProspectingList() {
  const router = useRouter();
  const leads = usePaginatedList('admin/prospecting/leads', null, listOf<ProspectLead>);
  return (
    <RowList
      list={leads}
      loading="Loading leads…"
      empty="No leads found"
      emptyIcon="search-outline"
      renderRow={(lead) => {
        const score = formatScore(lead.rating ?? lead.score);
        return (
          <ListItem
            icon="business"
            title={lead.business || lead.company || lead.name || `Lead #${lead.id}`}
            subtitle={lead.address || lead.phone}
            meta={score && `★ ${score}`}
            status={lead.status}
            onPress={() => router.push(`/prospecting/${lead.id}`)}
          />
        );
      }}
    />
  );
}
