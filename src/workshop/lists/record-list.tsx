import type { ReactElement } from 'react';
import { FlatList, View } from 'react-native';

import { HIDE_KEYBOARD_ON_DRAG } from '@/core/device/hide-keyboard-on-drag';
import { Recargar } from '@/core/ui/pull-refresh';
import { Cargando, Vacio } from '@/core/ui/states';
import type { Deletion } from '@/workshop/records/use-deletion';

import { ListFailure } from './list-failure';
import { NothingFound } from './nothing-found';
import { useListaTaller } from './use-workshop-list';

type Props<Row extends object> = {
  /** The list's name in the API, such as `clientes`. */
  resource: string;
  renderRow: (row: Row) => ReactElement;
  /** The text shown if the list has no records. */
  empty: string;
  /** The running deletions, whose rows are dimmed. */
  deletion?: Deletion;
};

/** A workshop list in full: its search, the rows with pull to refresh, and its pager. */
export function RecordList<Row extends { id: number }>(props: Props<Row>) {
  const { resource, renderRow, empty, deletion } = props;
  const list = useListaTaller<Row>(resource);
  const nothing = list.searched ? <NothingFound /> : <Vacio texto={empty} />;
  return (
    <View style={{ flex: 1 }}>
      {list.buscador}
      <ListFailure list={list} />
      <View style={{ flex: 1 }}>
        {list.isLoading ? (
          <Cargando />
        ) : (
          <FlatList
            data={list.data}
            keyExtractor={({ id }) => String(id)}
            renderItem={({ item }) => (
              <View style={deletion?.isUnderWay(item.id) && st.leaving}>{renderRow(item)}</View>
            )}
            refreshControl={<Recargar />}
            keyboardShouldPersistTaps="handled"
            keyboardDismissMode={HIDE_KEYBOARD_ON_DRAG}
            // Without data, don't say that the list is empty: it may have failed to load.
            ListEmptyComponent={list.data ? nothing : null}
          />
        )}
      </View>
      {list.paginador}
    </View>
  );
}

const st = { leaving: { opacity: 0.4, pointerEvents: 'none' } } as const;
