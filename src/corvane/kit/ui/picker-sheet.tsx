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
    /** What was typed to find rows. Without it there is nothing to search. */
    search?: string;
    onSearch?: (text: string) => void;
    searchPlaceholder?: string;
    /** Something is being looked up, while what was found before still shows. */
    searching?: boolean;
    /** The search is why the sheet opens: the keyboard comes with it. */
    searchFirst?: boolean;
    /** Stands above the search. */
    head?: ReactNode;
    /** Stands below the search, and stays there: what was chosen so far. */
    chosen?: ReactNode;
    /** Stands before the rows and scrolls with them: what else there is to choose. */
    more?: ReactNode;
  };

/**
 * Chooses one or many of a list: `renderRow` gives a `PickRow` for each. Where many can be chosen, a
 * button in `footer` ends it.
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
  // With the keyboard up, what was chosen leaves room for the rows.
  rest: { flexGrow: 1, flexShrink: 1, flexBasis: 0, minHeight: 84 },
  asTallAsRows: { flexShrink: 1 },
});
