/*
 * Lists companies page by page, narrowed by a search text, a state and a city. Those three values
 * go into the list request, and two further requests supply the states and cities to choose from.
 * Each chip opens a sheet, whose choice is written back into the filter state and so changes the
 * request. Loaded companies are turned into one row per location before they are drawn, and the
 * total is reported to the parent.
 */
import { useEffect, useState } from 'react';

import { useDebounce } from '@/core/query/use-debounce';
import { listOf } from '@/corvane/kit/data/list-of';
import { usePaginatedList } from '@/corvane/kit/data/use-paginated-list';
import { useQuery } from '@/corvane/kit/data/use-query';
import { useRouter } from '@/corvane/kit/navigation/router';
import { Chip } from '@/corvane/kit/ui/chip';
import { ChipRow } from '@/corvane/kit/ui/chip-row';
import { RowList } from '@/corvane/kit/ui/row-list';
import { SearchBar } from '@/corvane/kit/ui/search-bar';
import type { Company } from '@/corvane/records/companies/company';
import { CompanyCard } from '@/corvane/records/companies/company-card';

import { rowsOfCompanies, type CompanyRow } from './company-rows';
import { readCityCounts, readStateCounts } from './counts';
import { FilterSheet } from './filter-sheet';

/** `onCount` is called with the total number of companies. */
type Props = { onCount?: (total: number) => void };

/** The firm's customers, with search and filters. Each location of a company has its own card. */
export function CompaniesList({ onCount }: Props) {
  const router = useRouter();
  const [typed, setTyped] = useState('');
  const [state, setState] = useState('');
  const [city, setCity] = useState('');
  // One value for both sheets, so at most one of them is open.
  const [choosing, setChoosing] = useState<'state' | 'city' | null>(null);
  // Follows the typing only after a pause of 300 ms. Trimming comes last, so ' acme ' searches for
  // 'acme', and mere spaces give an empty string, which is sent as null like an unset filter.
  const search = useDebounce(typed, 300).trim();
  const companies = usePaginatedList(
    'admin/companies',
    { search: search || null, state: state || null, city: city || null },
    listOf<Company>,
  );
  // Takes no parameters, so the states on offer and the total don't depend on the search or the
  // chosen filters.
  const counts = useQuery('admin/companies/state-counts', undefined, readStateCounts);
  // With a state chosen, only that state is asked about. Without one the request has no
  // parameters.
  const cities = useQuery(
    'admin/companies/city-counts',
    state ? { state } : undefined,
    readCityCounts,
  );
  const states = counts.data?.states ?? [];
  const total = counts.data?.total ?? 0;

  // Reports 0 until the counts have arrived, so the parent has to treat 0 as not known yet. A new
  // `onCount` function also triggers a report.
  useEffect(() => onCount?.(total), [total, onCount]);

  // Values are passed as strings, with an empty one for whatever is missing. A company without
  // locations therefore opens with an empty `locationId`.
  const open = ({ company, location }: CompanyRow) =>
    router.push({
      pathname: '/companies/[id]',
      params: {
        id: String(company.id),
        locationId: String(location?.id ?? ''),
        name: company.name ?? '',
        phone: company.phone ?? '',
      },
    });

  // A chip is drawn only when there is something to choose, and the whole row disappears when both
  // lists are empty.
  const hasStates = states.length > 0;
  const hasCities = !!cities.data?.length;
  return (
    <>
      <SearchBar value={typed} onChangeText={setTyped} placeholder="Search companies..." />
      {(hasStates || hasCities) && (
        <ChipRow>
          {hasStates && (
            <Chip
              label={state || 'All States'}
              endIcon="chevron-down"
              active={!!state}
              onPress={() => setChoosing('state')}
            />
          )}
          {hasCities && (
            <Chip
              label={city || 'All Cities'}
              endIcon="chevron-down"
              active={!!city}
              onPress={() => setChoosing('city')}
            />
          )}
          {(state || city) && (
            <Chip
              label="Clear"
              endIcon="close"
              onPress={() => {
                // Clears both places at once and leaves the search text alone.
                setState('');
                setCity('');
              }}
            />
          )}
        </ChipRow>
      )}
      <RowList
        list={{ ...companies, items: rowsOfCompanies(companies.items) }}
        keyOf={({ rowKey }) => rowKey}
        view={`${state} ${city} ${search}`}
        loading="Loading companies…"
        empty="No companies found"
        emptyIcon="business-outline"
        drawing={TALL_ROWS}
        renderRow={(row) => (
          <CompanyCard company={row.company} location={row.location} onPress={() => open(row)} />
        )}
      />
      {choosing === 'state' && (
        <FilterSheet
          title="Filter by State"
          searchPlaceholder="Search states…"
          all="All States"
          total={total}
          options={states}
          chosen={state}
          onChoose={setState}
          onClose={() => setChoosing(null)}
        />
      )}
      {choosing === 'city' && (
        <FilterSheet
          title="Filter by City"
          searchPlaceholder="Search cities…"
          all="All Cities"
          total={total}
          options={cities.data ?? []}
          chosen={city}
          onChoose={setCity}
          onClose={() => setChoosing(null)}
        />
      )}
    </>
  );
}

/** Render few cards at a time, since they are tall. */
const TALL_ROWS = { initialNumToRender: 6, maxToRenderPerBatch: 6, windowSize: 7 };
