import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { BottomSheet } from './bottom-sheet';
import { RowList } from './row-list';
import { SearchBar } from './search-bar';

type Sheet = ComponentProps<typeof BottomSheet>;
type List<Row> = ComponentProps<typeof RowList<Row>>;

type Props<Row> = Omit<Sheet, 'visible' | 'scrolls' | 'children'> &
  Pick<List<Row>, 'list' | 'renderRow' | 'keyOf' | 'loading' | 'empty' | 'emptyIcon'> & {
    visible?: boolean;
    /** The text in the search field. Without it, there is no search field. */
    search?: string;
    onSearch?: (text: string) => void;
    searchPlaceholder?: string;
    /**
     * Shows a spinner in the search field, while a search is running and the old results are still
     * visible.
     */
    searching?: boolean;
    /** Focuses the search field when the sheet opens, which shows the keyboard. */
    searchFirst?: boolean;
    /** Content above the search field. */
    head?: ReactNode;
    /**
     * Content between the search field and the rows that doesn't scroll, such as the selected
     * items.
     */
    chosen?: ReactNode;
    /** Content before the rows that scrolls with them, such as other options. */
    more?: ReactNode;
  };

/**
 * A bottom sheet to select one or several rows of a list. `renderRow` returns a `PickRow`. If
 * several can be selected, `footer` needs a button to finish.
 */
export function PickerSheet<Row>(props: Props<Row>) {
  const { visible = true, search, onSearch, searchPlaceholder, searching, searchFirst } = props;
  const { head, chosen, more, list, renderRow, keyOf, empty, emptyIcon } = props;
  const { maxHeight = 0.85 } = props;
  const tall = props.tall ?? search !== undefined;
  return (
    <BottomSheet
      visible={visible}
      title={props.title}
      maxHeight={maxHeight}
      tall={tall}
      scrolls={false}
      closesOnTapOutside={props.closesOnTapOutside}
      footer={props.footer}
      onClose={props.onClose}
    >
      {head}
      {search !== undefined && onSearch && (
        <SearchBar
          value={search}
          onChangeText={onSearch}
          placeholder={searchPlaceholder}
          busy={searching}
          autoFocus={searchFirst}
        />
      )}
      {chosen}
      <View style={tall ? styles.rest : styles.asTallAsRows}>
        <RowList
          list={list}
          renderRow={renderRow}
          keyOf={keyOf}
          loading={props.loading}
          empty={empty}
          emptyIcon={emptyIcon}
          header={more}
          bottomSpace={0}
        />
      </View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  // Keeps at least one row visible, even if the keyboard and many selected items take up the space.
  rest: { flexGrow: 1, flexShrink: 1, flexBasis: 0, minHeight: 84 },
  asTallAsRows: { flexShrink: 1 },
});
