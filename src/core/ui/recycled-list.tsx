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

/** A long list of similar rows, which reuses the views of rows that have left the screen. */
export const RecycledList = <Row,>(props: Props<Row>) => (
  <FlashList {...props} CellRendererComponent={Cell} />
);

type CellProps = ViewProps & { ref?: Ref<View>; index: number };

/**
 * A list cell that ignores its layout event if the list has become shorter, for example by a
 * search. `FlashList` would crash on the missing row.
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
