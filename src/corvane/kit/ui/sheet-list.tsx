import { FlatList, StyleSheet, type FlatListProps } from 'react-native';

import { HIDE_KEYBOARD_ON_DRAG } from '@/core/device/hide-keyboard-on-drag';

import { useSheetBottom } from './sheet-bottom';

/** A list on a sheet that doesn't scroll by itself: as tall as its rows, down to the sheet's edge. */
export function SheetList<Row>({ contentContainerStyle, ...props }: FlatListProps<Row>) {
  const edge = useSheetBottom();
  return (
    <FlatList
      keyboardShouldPersistTaps="handled"
      keyboardDismissMode={HIDE_KEYBOARD_ON_DRAG}
      style={styles.list}
      contentContainerStyle={[contentContainerStyle, { paddingBottom: edge }]}
      {...props}
    />
  );
}

const styles = StyleSheet.create({ list: { flexGrow: 0, flexShrink: 1 } });
