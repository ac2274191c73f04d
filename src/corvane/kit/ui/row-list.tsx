import {
  memo,
  useEffect,
  useImperativeHandle,
  useRef,
  type ReactElement,
  type ReactNode,
  type Ref,
} from 'react';
import {
  ActivityIndicator,
  StyleSheet,
  View,
  type FlatList,
  type FlatListProps,
} from 'react-native';
import Animated from 'react-native-reanimated';

import { HIDE_KEYBOARD_ON_DRAG } from '@/core/device/hide-keyboard-on-drag';
import { RefreshControl } from '@/core/device/refresh-control';
import type { RowSource } from '@/corvane/kit/data/row-source';
import type { IconName } from '@/corvane/kit/icons/icon';
import { colors, spacing, tabBarSpace } from '@/corvane/kit/theme/tokens';

import { refreshLook } from './refresh-look';
import { RetryLine } from './retry-line';
import { useSheetBottom } from './sheet-bottom';
import { Empty, ErrorView, Loading } from './state-views';
import { useTabBarScrollHandler } from './tab-bar-chrome';
import { usePageEnd } from './use-page-end';

type Key = string | number | null | undefined;

export type ListScroller = { scrollBy: (distance: number) => void };

type Props<Row> = {
  /**
   * The rows and their loading state: the result of `usePaginatedList`, or of `rowsOfQuery` for a
   * `useQuery`.
   */
  list: RowSource<Row>;
  renderRow: (row: Row) => ReactElement;
  /** A row's key, if that isn't its `id`. */
  keyOf?: (row: Row) => Key;
  /** The text below the loading indicator, such as "Loading contacts…". */
  loading?: string;
  /** The message if the list is empty. */
  empty?: string;
  emptyIcon?: IconName;
  /**
   * Content above the rows, such as a search field. It is also shown if the list is loading, empty
   * or failed to load.
   */
  header?: ReactNode;
  /** Keeps the header in place while the rows scroll. */
  headerStays?: boolean;
  /** Content below the last row. */
  footer?: ReactNode;
  /** The free space at the end of the list, in dp. */
  bottomSpace?: number;
  /**
   * Identifies what the list shows, such as its filter. When it changes, the list scrolls back to
   * the top.
   */
  view?: string;
  /** A ref with which other code can scroll the list, for example during a drag. */
  scroller?: Ref<ListScroller>;
  /** Settings of `FlatList` that control how many rows are rendered at once, for long lists. */
  drawing?: Pick<
    FlatListProps<Row>,
    'initialNumToRender' | 'maxToRenderPerBatch' | 'windowSize' | 'onEndReachedThreshold'
  >;
};

/** The business area's standard list. It also shows the loading, empty and error states. */
export function RowList<Row>(props: Props<Row>) {
  const { list, renderRow, keyOf = idOf, loading, empty, emptyIcon } = props;
  const { header, headerStays = false, footer, bottomSpace = tabBarSpace, drawing, view } = props;
  const { scroller } = props;
  const { items, refreshing, error, moreFailed = false } = list;
  const offset = useRef(0);
  const keepOffset = (now: number) => {
    offset.current = now;
  };
  const onScroll = useTabBarScrollHandler(scroller ? keepOffset : undefined);
  const edge = useSheetBottom();
  const end = usePageEnd(bottomSpace);
  const rows = useRef<FlatList>(null);
  const lastView = useRef(view);
  useEffect(() => {
    if (lastView.current !== view) rows.current?.scrollToOffset({ offset: 0, animated: false });
    lastView.current = view;
  }, [view]);
  const scrollingHeader = headerStays ? null : header;
  useImperativeHandle(scroller, () => ({
    scrollBy: (distance) => {
      const to = Math.max(0, offset.current + distance);
      rows.current?.scrollToOffset({ offset: to, animated: false });
    },
  }));
  const refreshFailed = error !== null && !moreFailed && !refreshing && items.length > 0;

  return (
    <View style={styles.list}>
      {headerStays && header}
      <Animated.FlatList
        ref={rows}
        data={withoutRepeated(items, keyOf)}
        keyExtractor={(row, i) => String(keyOf(row) ?? `row ${i}`)}
        renderItem={({ item }) => <DrawnRow row={item} draw={renderRow} />}
        onEndReached={list.onEndReached}
        onEndReachedThreshold={0.4}
        onScroll={onScroll}
        scrollEventThrottle={16}
        {...drawing}
        keyboardShouldPersistTaps="handled"
        keyboardDismissMode={HIDE_KEYBOARD_ON_DRAG}
        contentContainerStyle={[styles.content, { paddingBottom: (bottomSpace && end) + edge }]}
        refreshControl={
          list.refresh && (
            <RefreshControl {...refreshLook} refreshing={refreshing} onRefresh={list.refresh} />
          )
        }
        ListHeaderComponent={
          <>
            {scrollingHeader}
            {refreshFailed && list.refresh && <RetryLine message={error} onRetry={list.refresh} />}
          </>
        }
        ListEmptyComponent={
          list.loading ? (
            <Loading label={loading} />
          ) : error !== null ? (
            <ErrorView message={error} onRetry={list.refresh} />
          ) : (
            <Empty label={empty} icon={emptyIcon} />
          )
        }
        ListFooterComponent={
          <>
            {list.loadingMore ? (
              <ActivityIndicator
                color={colors.brand}
                style={styles.more}
                aria-label="Loading more"
              />
            ) : moreFailed && error !== null && list.loadMore ? (
              <RetryLine message={error} onRetry={list.loadMore} />
            ) : null}
            {footer}
          </>
        }
      />
    </View>
  );
}

type DrawnProps<Row> = { row: Row; draw: (row: Row) => ReactElement };

/** Memoised: the list re-renders all visible rows on any change, such as a new page. */
const DrawnRow = memo(function DrawnRow<Row>({ row, draw }: DrawnProps<Row>) {
  return draw(row);
}) as <Row>(props: DrawnProps<Row>) => ReactElement;

const idOf = (row: unknown) => (row as { id?: Key }).id;

/**
 * Drops duplicates: a record added since the last page was fetched shifts the pages, so a row can
 * come twice.
 */
function withoutRepeated<Row>(rows: Row[], keyOf: (row: Row) => Key): Row[] {
  const met = new Set<string>();
  return rows.filter((row) => {
    const key = keyOf(row);
    if (key == null) return true;
    if (met.has(String(key))) return false;
    met.add(String(key));
    return true;
  });
}

const styles = StyleSheet.create({
  list: { flexGrow: 1, flexShrink: 1 },
  content: { flexGrow: 1 },
  more: { paddingVertical: spacing.lg },
});
