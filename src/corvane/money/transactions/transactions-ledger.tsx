/*
 * Combines a server search with filter chips that work on the loaded rows. Typed text is debounced
 * and sent as the list's query, and the rows that come back are narrowed by the chips before they
 * are drawn. Once the chips hide something, a footer offers to search older transactions, since
 * matching ones may not be loaded yet.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useDebounce } from '@/core/query/use-debounce';
import { rowsIn } from '@/corvane/kit/data/list-of';
import { usePaginatedList } from '@/corvane/kit/data/use-paginated-list';
import { spacing } from '@/corvane/kit/theme/tokens';
import { FilterChips } from '@/corvane/kit/ui/filter-chips';
import { RowList } from '@/corvane/kit/ui/row-list';
import { SearchBar } from '@/corvane/kit/ui/search-bar';
import { SearchOlder } from '@/corvane/kit/ui/search-older';

import { LedgerRow } from './ledger-row';
import { matchesFilters, type LedgerFilters, type LedgerTransaction } from './transaction';

/**
 * Each key is both the chip's label and the value compared with the row, so it must be spelled
 * exactly as in the data. The empty key of the first chip switches the filter off.
 */
const chips = (all: string, ...keys: string[]) => [
  { key: '', label: all },
  ...keys.map((key) => ({ key, label: key })),
];

const FILTERS: [field: keyof LedgerFilters, items: ReturnType<typeof chips>][] = [
  ['transaction_type', chips('All types', 'Income', 'Expense')],
  ['payment_status', chips('All payments', 'Paid', 'Unpaid', 'Partial')],
  ['status', chips('All status', 'Active', 'Inactive')],
];

/**
 * Lists the firm's income and expenses. The server does the search; the filter chips apply only to the
 * rows already loaded.
 */
export function TransactionsLedger() {
  const [typed, setTyped] = useState('');
  const [filters, setFilters] = useState({ transaction_type: '', payment_status: '', status: '' });
  // Trimming comes after the debounce, so a space added at the end leaves the search as it was.
  // Blank text becomes null in the query.
  const search = useDebounce(typed, 400).trim();
  const list = usePaginatedList(
    'admin/transactions',
    { search: search || null },
    rowsIn<LedgerTransaction>,
  );
  // The chips combine: with "Expense" and "Paid" chosen, a row needs both.
  const shown = list.items.filter((row) => matchesFilters(row, filters));
  // With 20 rows loaded and 3 that match, this is true and the footer appears. If every loaded row
  // matches, it stays away.
  const isNarrowed = shown.length < list.items.length;
  return (
    <RowList
      list={{ ...list, items: shown }}
      view={search}
      header={
        <View style={styles.head}>
          <SearchBar
            value={typed}
            onChangeText={setTyped}
            placeholder="Search transactions…"
            busy={list.loading && search !== ''}
          />
          {FILTERS.map(([field, items]) => (
            <FilterChips
              key={field}
              items={items}
              activeKey={filters[field]}
              scroll
              onSelect={(key) => setFilters({ ...filters, [field]: key })}
            />
          ))}
        </View>
      }
      loading="Loading transactions…"
      empty="No transactions found"
      emptyIcon="receipt-outline"
      footer={isNarrowed && <SearchOlder title="Search older transactions" list={list} />}
      renderRow={(transaction) => <LedgerRow transaction={transaction} />}
    />
  );
}

const styles = StyleSheet.create({ head: { paddingBottom: spacing.sm } });
