/*
 * Shows a paginated list of estimates for one status, with a search over the rows loaded so far.
 * The status goes into the request, while the search text filters on the device. `RowList` gets
 * the paging state with its items replaced by the matches, and `SearchOlder` gets the unfiltered
 * list.
 */
import { useState } from 'react';

import { listOf } from '@/corvane/kit/data/list-of';
import { usePaginatedList } from '@/corvane/kit/data/use-paginated-list';
import { useRouter } from '@/corvane/kit/navigation/router';
import { FilterChips } from '@/corvane/kit/ui/filter-chips';
import { Header } from '@/corvane/kit/ui/header';
import { IconButton } from '@/corvane/kit/ui/icon-button';
import { RowList } from '@/corvane/kit/ui/row-list';
import { Screen } from '@/corvane/kit/ui/screen';
import { SearchBar } from '@/corvane/kit/ui/search-bar';
import { SearchOlder } from '@/corvane/kit/ui/search-older';
import type { Estimate } from '@/corvane/records/estimates/estimate';

import { EstimateRow } from './estimate-row';
import { isFound } from './estimate-texts';

/**
 * The keys are sent as the `status` parameter of the request, so they must be values the server
 * knows. Only the labels can be reworded freely.
 */
const STATUSES = [
  { key: 'sent', label: 'Sent' },
  { key: 'approved', label: 'Approved' },
  { key: 'cancelled', label: 'Cancelled' },
];

/** The list of estimates, filtered by status. The search covers only the estimates already loaded. */
export function EstimatesScreen() {
  const router = useRouter();
  const [search, setSearch] = useState('');
  const [status, setStatus] = useState('sent');
  const estimates = usePaginatedList('admin/estimates', { status }, listOf<Estimate>);
  // `total` defaults to 0 while it is unknown, which keeps the count out of the title. It comes
  // from the list, so typing a search doesn't change it.
  const { items, total = 0 } = estimates;
  const found = items.filter((estimate) => isFound(estimate, search));
  // Tells a search without matches from a list without estimates. With nothing loaded this is
  // false, even if a search text is typed.
  const noMatches = items.length > 0 && found.length === 0;
  // True once the search hides at least one loaded row: 3 matches out of 20 offer a search of
  // older estimates, while an empty search matches all 20 and doesn't.
  const isNarrowed = found.length < items.length;

  return (
    <Screen>
      <Header
        title={total > 0 ? `Estimates (${total})` : 'Estimates'}
        right={
          <IconButton
            icon="add"
            label="New estimate"
            circled
            onPress={() => router.push('/estimate-builder')}
          />
        }
      />
      <RowList
        list={{ ...estimates, items: found }}
        view={`${status} ${search}`}
        header={
          <>
            <SearchBar value={search} onChangeText={setSearch} placeholder="Search estimates..." />
            <FilterChips items={STATUSES} activeKey={status} onSelect={setStatus} />
          </>
        }
        headerStays
        loading="Loading estimates…"
        empty={noMatches ? 'No matches' : 'No estimates'}
        emptyIcon={noMatches ? 'search' : 'document-text-outline'}
        footer={isNarrowed && <SearchOlder title="Search older estimates" list={estimates} />}
        renderRow={(estimate) => (
          <EstimateRow
            estimate={estimate}
            onPress={() => router.push(`/estimates/${estimate.id}`)}
          />
        )}
      />
    </Screen>
  );
}
