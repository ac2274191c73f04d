import {
  // eslint-disable-next-line no-restricted-syntax -- the one place for it
  FlashList,
  useFlashListContext,
  type FlashListProps,
  type FlashListRef,
} from '@shopify/flash-list';
import type { Ref } from 'react';
import { View, type ViewProps } from 'react-native';

type Props<Row> = FlashListProps<Row> & { ref?: Ref<FlashListRef<Row>> };

/** A long list of rows that are alike. Rows that leave the screen are used again for those that come. */
export const RecycledList = <Row,>(props: Props<Row>) => (
  <FlashList {...props} CellRendererComponent={Cell} />
);

type CellProps = ViewProps & { ref?: Ref<View>; index: number };

/**
 * A row's size may arrive after a search has shortened the list. The list would look for a row that it
 * no longer has, and fail.
 */
function Cell({ index, onLayout, ...view }: CellProps) {
  const list = useFlashListContext()?.getRef;
  return (
    <View
      {...view}
      onLayout={(event) => {
        if (index < (list?.()?.props.data?.length ?? 0)) onLayout?.(event);
      }}
    />
  );
}
