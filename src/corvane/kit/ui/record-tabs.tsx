import {
  Fragment,
  useEffect,
  useEffectEvent,
  useRef,
  useState,
  type ReactElement,
  type ReactNode,
} from 'react';
import { StyleSheet, View } from 'react-native';

import { HIDE_KEYBOARD_ON_DRAG } from '@/core/device/hide-keyboard-on-drag';
import { KeyboardAwareScrollView, type KeyboardAwareScrollViewRef } from '@/core/device/keyboard';
import { RefreshControl } from '@/core/device/refresh-control';
import { queryClient } from '@/corvane/kit/data/query-client';
import { spacing, tabBarSpace } from '@/corvane/kit/theme/tokens';

import { refreshLook } from './refresh-look';
import { TabRow, type Tab } from './tab-row';

/**
 * The selected tab of a profile, as state. Starts with the tab that the route names, else with the
 * first one.
 */
export function useRecordTab<Key extends string>(tabs: readonly Tab<Key>[], named?: string) {
  return useState(() => (tabs.find(({ key }) => key === named) ?? tabs[0]!).key);
}

type Props<Key extends string> = {
  tabs: readonly Tab<Key>[];
  activeKey: Key;
  onChange: (key: Key) => void;
  /**
   * The content above the tabs. It scrolls away, while the tabs stay on top. Don't add or remove it
   * later: `ScrollView` remounts its content when `stickyHeaderIndices` is set or unset.
   */
  head?: ReactElement;
  /**
   * Set to false while the active tab has its own scroll view, such as a chat. The head and the
   * tabs then stay fixed above it.
   */
  scrolls?: boolean;
  /** Adds pull-to-refresh. It has no effect while `scrolls` is false. */
  refresh?: { refreshing: boolean; onRefresh: () => void };
  /** The content of the active tab. It is remounted whenever `activeKey` changes. */
  children: ReactNode;
};

/** A record's profile that is divided into tabs. Only the active tab is mounted. */
export function RecordTabs<Key extends string>(props: Props<Key>) {
  const { head, scrolls = true, refresh, children, ...row } = props;
  const choose = (key: Key) => {
    row.onChange(key);
    // Refetch stale queries: the opened tab may show data that was loaded with the record and has
    // changed since.
    void queryClient.refetchQueries({ type: 'active', stale: true });
  };
  const scroller = useRef<KeyboardAwareScrollViewRef>(null);
  const offset = useRef(0);
  const headHeight = useRef(0);

  // After a change of tabs, show the new tab from its start, even if the old one was scrolled down.
  const beginContent = useEffectEvent(() => {
    const y = Math.min(offset.current, headHeight.current);
    scroller.current?.scrollTo({ y, animated: false });
  });
  useEffect(() => beginContent(), [row.activeKey]);

  const tabs = <TabRow {...row} onChange={choose} />;
  const content = <Fragment key={row.activeKey}>{children}</Fragment>;
  const headScrolls = scrolls && !!head;
  return (
    <View style={styles.fill}>
      {!headScrolls && head}
      {!headScrolls && tabs}
      {scrolls ? (
        <KeyboardAwareScrollView
          ref={scroller}
          bottomOffset={spacing.xl}
          keyboardShouldPersistTaps="handled"
          keyboardDismissMode={HIDE_KEYBOARD_ON_DRAG}
          contentContainerStyle={styles.page}
          refreshControl={refresh && <RefreshControl {...refreshLook} {...refresh} />}
          stickyHeaderIndices={headScrolls ? [1] : undefined}
          scrollEventThrottle={16}
          onScroll={({ nativeEvent }) => {
            offset.current = nativeEvent.contentOffset.y;
          }}
        >
          {headScrolls && (
            <View
              onLayout={({ nativeEvent }) => {
                headHeight.current = nativeEvent.layout.height;
              }}
            >
              {head}
            </View>
          )}
          {headScrolls && tabs}
          {content}
        </KeyboardAwareScrollView>
      ) : (
        content
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  page: { flexGrow: 1, paddingBottom: tabBarSpace },
});
