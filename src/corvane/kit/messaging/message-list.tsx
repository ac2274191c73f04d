import { useEffect, useImperativeHandle, useRef, type ReactElement, type Ref } from 'react';
import {
  ActivityIndicator,
  FlatList,
  StyleSheet,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
} from 'react-native';

import { HIDE_KEYBOARD_ON_DRAG } from '@/core/device/hide-keyboard-on-drag';
import { HOLD_WHAT_IS_READ, NEAR_THE_NEWEST } from '@/core/device/newest-at-bottom';
import { RefreshControl } from '@/core/device/refresh-control';
import { colors, spacing } from '@/corvane/kit/theme/tokens';
import { refreshLook } from '@/corvane/kit/ui/refresh-look';

import { useClearance } from './thread-frame';

export type MessageListHandle = {
  /** Scrolls to the newest message, as after the user has sent one. */
  showNewest: () => void;
};

type Props<Row> = {
  ref?: Ref<MessageListHandle>;
  /** The messages, newest first. */
  rows: Row[];
  keyOf: (row: Row) => string;
  renderRow: (row: Row) => ReactElement;
  /** Other data that the rows show. All rows re-render when it changes. */
  extraData?: unknown;
  /** Called when the user scrolls near the oldest row. */
  onOlder?: () => void;
  loadingOlder?: boolean;
  onRefresh?: () => void;
  refreshing?: boolean;
  /** Called when the user scrolls away from the newest messages, and back to them. */
  onReadingOlder?: (reading: boolean) => void;
};

/**
 * The scrolling messages of a `ThreadFrame`, with the newest at the bottom. It scrolls to new
 * messages, unless the user is reading older ones.
 */
export function MessageList<Row>(props: Props<Row>) {
  const { ref, rows, keyOf, renderRow, extraData } = props;
  const { onOlder, loadingOlder = false, onRefresh, refreshing = false, onReadingOlder } = props;
  const list = useRef<FlatList<Row>>(null);
  const offset = useRef(0);
  const clearance = useClearance();

  const count = rows.length;
  useEffect(() => {
    if (offset.current > NEAR_THE_NEWEST) return;
    const timer = setTimeout(() => list.current?.scrollToOffset({ offset: 0, animated: true }), 60);
    return () => clearTimeout(timer);
  }, [count]);

  useImperativeHandle(ref, () => ({
    showNewest: () => {
      // Don't animate a long scroll: it would pass rows that aren't rendered yet.
      list.current?.scrollToOffset({ offset: 0, animated: offset.current < 1000 });
    },
  }));

  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
    const isAway = contentOffset.y > NEAR_THE_NEWEST;
    if (isAway !== offset.current > NEAR_THE_NEWEST) onReadingOlder?.(isAway);
    offset.current = contentOffset.y;
    // Check on each scroll whether to load older rows: `onEndReached` fires only once, even if
    // loading them failed.
    const left = contentSize.height - contentOffset.y - layoutMeasurement.height;
    if (left < layoutMeasurement.height * NEAR_THE_OLDEST) onOlder?.();
  };

  return (
    <FlatList
      ref={list}
      inverted
      data={rows}
      keyExtractor={keyOf}
      renderItem={({ item }) => renderRow(item)}
      extraData={extraData}
      {...KEEP_ROWS}
      initialNumToRender={12}
      maxToRenderPerBatch={10}
      windowSize={9}
      removeClippedSubviews
      maintainVisibleContentPosition={HOLD_WHAT_IS_READ}
      onScroll={onScroll}
      scrollEventThrottle={16}
      onEndReached={onOlder}
      onEndReachedThreshold={NEAR_THE_OLDEST}
      keyboardShouldPersistTaps="handled"
      keyboardDismissMode={HIDE_KEYBOARD_ON_DRAG}
      contentContainerStyle={{ paddingTop: clearance.bottom, paddingBottom: clearance.top }}
      refreshControl={
        onRefresh && (
          <RefreshControl
            {...refreshLook}
            progressViewOffset={clearance.bottom}
            refreshing={refreshing}
            onRefresh={onRefresh}
          />
        )
      }
      ListFooterComponent={
        loadingOlder ? (
          <ActivityIndicator color={colors.brand} style={styles.older} aria-label="Loading older" />
        ) : null
      }
    />
  );
}

/**
 * Without `strictMode` a phone re-renders all rows whenever scrolling adds a few. The list's types
 * don't declare this prop.
 */
const KEEP_ROWS = { strictMode: true };

/** The distance from the oldest row at which more are loaded, in viewport heights. */
const NEAR_THE_OLDEST = 0.4;

const styles = StyleSheet.create({
  older: { paddingVertical: spacing.lg },
});
