/*
 * Lists materials or vendors with a search, status chips, a menu and a form, all shaped by `kind`
 * and the caller's render functions. Typed text becomes a server query after a pause, and the
 * loaded rows are then narrowed by status. Holding a row opens its menu, and the menu or the add
 * button sets `edited`, which shows the form. Menu and form both get their row through `now`, so
 * they follow a refetch.
 */
import { useState, type PropsWithChildren, type ReactElement, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { useDebounce } from '@/core/query/use-debounce';
import { listOf } from '@/corvane/kit/data/list-of';
import { useJobs } from '@/corvane/kit/data/use-jobs';
import { usePaginatedList } from '@/corvane/kit/data/use-paginated-list';
import type { IconName } from '@/corvane/kit/icons/icon';
import { FilterChips } from '@/corvane/kit/ui/filter-chips';
import { Header } from '@/corvane/kit/ui/header';
import { IconButton } from '@/corvane/kit/ui/icon-button';
import { RowList } from '@/corvane/kit/ui/row-list';
import { Screen } from '@/corvane/kit/ui/screen';
import { SearchBar } from '@/corvane/kit/ui/search-bar';
import { SearchOlder } from '@/corvane/kit/ui/search-older';

import { hasStatus, STATUS_FILTERS, type Supply, type SupplyKind } from './supply';
import { SupplyMenu } from './supply-menu';

type Press = { onPress: () => void; onLongPress: () => void };

type Props<Row extends Supply> = {
  kind: SupplyKind<Row>;
  title: string;
  searchPlaceholder: string;
  addLabel: string;
  loading: string;
  empty: string;
  emptyIcon: IconName;
  onOpen: (id: string) => void;
  /**
   * The row has to attach both handlers of `press`, or it can't be opened and its menu can't be
   * reached.
   */
  renderRow: (row: Row, press: Press) => ReactElement;
  /** Renders the form for a record. If `row` is null, the form creates a new one. */
  renderForm: (row: Row | null, onClose: () => void) => ReactNode;
};

/**
 * The list of all materials or all vendors. The server does the search; the status filter applies only
 * to the rows already loaded.
 */
export function SuppliesScreen<Row extends Supply>(props: Props<Row>) {
  const { kind, onOpen, renderRow, renderForm } = props;
  const [typed, setTyped] = useState('');
  const [status, setStatus] = useState('');
  const [held, setHeld] = useState<Row | null>(null);
  // Null means no form, while `{ row: null }` means a form for a new record. A bare row could not
  // tell these two apart.
  const [edited, setEdited] = useState<{ row: Row | null } | null>(null);
  // Trimming comes after the debounce, so a trailing space alone leaves the search, and with it
  // the query, unchanged.
  const search = useDebounce(typed, 300).trim();
  const list = usePaginatedList(kind.listPath, { search: search || null }, listOf<Row>);
  const shown = list.items.filter((row) => hasStatus(row, status));
  // True only if the status filter hid a loaded row. With 20 loaded and 3 shown, the footer offers
  // to search older rows, where more matches may be; with all 20 shown it stays away.
  const isNarrowed = shown.length < list.items.length;
  const open = (row: Row) => onOpen(String(row.id));
  /** The row's latest version: the list may have been refetched since the user opened the row's menu. */
  const now = (row: Row | null) => list.items.find(({ id }) => id === row?.id) ?? row;

  return (
    <Screen>
      <Header
        title={props.title}
        right={
          <IconButton
            icon="add"
            label={props.addLabel}
            circled
            onPress={() => setEdited({ row: null })}
          />
        }
      />
      <RowList
        list={{ ...list, items: shown }}
        view={`${status} ${search}`}
        header={
          <>
            <SearchBar
              value={typed}
              onChangeText={setTyped}
              placeholder={props.searchPlaceholder}
              busy={list.loading && search !== ''}
            />
            <FilterChips items={STATUS_FILTERS} activeKey={status} onSelect={setStatus} />
          </>
        }
        headerStays
        loading={props.loading}
        empty={props.empty}
        emptyIcon={props.emptyIcon}
        footer={isNarrowed && <SearchOlder title={`Search older ${kind.noun}s`} list={list} />}
        renderRow={(row) => (
          <Resting place={`${kind.noun} ${row.id}`}>
            {renderRow(row, { onPress: () => open(row), onLongPress: () => setHeld(row) })}
          </Resting>
        )}
      />
      <SupplyMenu
        kind={kind}
        row={now(held)}
        onClose={() => setHeld(null)}
        onOpen={open}
        onEdit={(row) => setEdited({ row })}
      />
      {edited && renderForm(now(edited.row), () => setEdited(null))}
    </Screen>
  );
}

/** Dims and disables a row while it is being deleted. */
const Resting = ({ place, children }: PropsWithChildren<{ place: string }>) => (
  <View style={useJobs(place, '').busy && styles.resting}>{children}</View>
);

/**
 * Without `pointerEvents: 'none'` a dimmed row could still be opened or held. It applies only
 * while a job runs under the row's own place, made of the kind's noun and the row's id, so a
 * deletion has to use that same text.
 */
const styles = StyleSheet.create({ resting: { opacity: 0.5, pointerEvents: 'none' } });
