import type { ReactElement } from 'react';
import { FlatList, View } from 'react-native';

import { HIDE_KEYBOARD_ON_DRAG } from '@/core/device/hide-keyboard-on-drag';
import { Recargar } from '@/core/ui/pull-refresh';
import { Cargando, Vacio } from '@/core/ui/states';

import { NothingFound } from './nothing-found';
import type { WorkshopList } from './use-workshop-list';

type Props<Row extends object> = {
  list: WorkshopList<Row>;
  renderRow: (row: Row) => ReactElement;
  /** What stands in place of the rows when there are none. */
  empty: string;
};

/** A workshop list in full: its search, the rows with pull to refresh, and its pager. */
export function RecordList<Row extends { id: number }>({ list, renderRow, empty }: Props<Row>) {
  const nothing = list.searched ? <NothingFound /> : <Vacio texto={empty} />;
  return (
    <View style={{ flex: 1 }}>
      {list.buscador}
      <View style={{ flex: 1 }}>
        {list.isLoading ? (
          <Cargando />
        ) : (
          <FlatList
            data={list.data}
            keyExtractor={({ id }) => String(id)}
            renderItem={({ item }) => renderRow(item)}
            refreshControl={<Recargar actualizar={list.refetch} />}
            keyboardShouldPersistTaps="handled"
            keyboardDismissMode={HIDE_KEYBOARD_ON_DRAG}
            // A list that failed is not an empty one: the search above says so and offers a retry.
            ListEmptyComponent={list.data ? nothing : null}
          />
        )}
      </View>
      {list.paginador}
    </View>
  );
}
