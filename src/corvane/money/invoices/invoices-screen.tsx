/*
 * Loads the invoices page by page and filters the loaded ones on the device as the user types. The
 * full list stays in `invoices`, and `found` is worked out again on each render, so newly loaded
 * pages are searched too. Tapping a row opens that invoice by its id.
 */
import { useState } from 'react';

import { listOf } from '@/corvane/kit/data/list-of';
import { usePaginatedList } from '@/corvane/kit/data/use-paginated-list';
import { useRouter } from '@/corvane/kit/navigation/router';
import { Header } from '@/corvane/kit/ui/header';
import { IconButton } from '@/corvane/kit/ui/icon-button';
import { RowList } from '@/corvane/kit/ui/row-list';
import { Screen } from '@/corvane/kit/ui/screen';
import { SearchBar } from '@/corvane/kit/ui/search-bar';
import { SearchOlder } from '@/corvane/kit/ui/search-older';
import type { Invoice } from '@/corvane/records/invoices/invoice';

import { searchInvoices } from './invoice-lines';
import { InvoiceRow } from './invoice-row';

/** The list of invoices. The search covers only the invoices already loaded. */
export function InvoicesScreen() {
  const router = useRouter();
  const [search, setSearch] = useState('');
  const invoices = usePaginatedList('admin/invoices', null, listOf<Invoice>);
  const found = searchInvoices(invoices.items, search);
  // Chooses the words for an empty list: "No matches" needs loaded invoices that the search left
  // out. If none are loaded, it says "No invoices" even with a search typed in.
  const isNarrowed = found.length < invoices.items.length;
  // Spaces alone don't count as a search. They match every invoice, so normal scrolling stays on.
  const searching = search.trim() !== '';

  // The overrides come after `...invoices`, or the unfiltered items would win. `SearchOlder` gets
  // the original list, without the overrides.
  return (
    <Screen>
      <Header
        title="Invoices"
        right={
          <IconButton
            icon="add"
            label="New invoice"
            circled
            onPress={() => router.push('/new-invoice')}
          />
        }
      />
      <SearchBar value={search} onChangeText={setSearch} placeholder="Search invoices..." />
      <RowList
        // No infinite scrolling during a search: with few rows, the list would load page after page.
        list={{ ...invoices, items: found, ...(searching && { onEndReached: undefined }) }}
        view={search}
        loading="Loading invoices…"
        empty={isNarrowed ? 'No matches' : 'No invoices'}
        emptyIcon={isNarrowed ? 'search' : 'receipt-outline'}
        footer={searching && <SearchOlder title="Search older invoices" list={invoices} />}
        renderRow={(invoice) => (
          <InvoiceRow invoice={invoice} onPress={() => router.push(`/invoices/${invoice.id}`)} />
        )}
      />
    </Screen>
  );
}
