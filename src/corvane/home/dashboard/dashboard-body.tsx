/*
 * Loads the figures of one month and shows them above the menu in a scroll view that can be pulled
 * to refresh. The offset state picks the month: SalesFigures changes it through onMonth, which
 * changes the key given to useFetched and so the month requested. The workstation type decides
 * between production and sales figures. The menu is drawn whether or not the figures could be
 * loaded, so a failed request leaves it usable.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Animated from 'react-native-reanimated';

import { RefreshControl } from '@/core/device/refresh-control';
import { useMenuDrag } from '@/corvane/home/menu/menu-drag-provider';
import { MenuGrid } from '@/corvane/home/menu/menu-grid';
import { useFetched } from '@/corvane/kit/data/use-fetched';
import { useIsFactory } from '@/corvane/kit/session/workstation-type';
import { colors, fonts, spacing } from '@/corvane/kit/theme/tokens';
import { Button } from '@/corvane/kit/ui/button';
import { Card } from '@/corvane/kit/ui/card';
import { refreshLook } from '@/corvane/kit/ui/refresh-look';
import { SectionTitle } from '@/corvane/kit/ui/section-title';
import { Loading } from '@/corvane/kit/ui/state-views';
import { useTabBarScrollHandler } from '@/corvane/kit/ui/tab-bar-chrome';
import { usePageEnd } from '@/corvane/kit/ui/use-page-end';

import { fetchDashboard } from './dashboard-api';
import { ProductionFigures, SalesFigures } from './figures';
import { dashboardLoadError } from './load-error';
import { monthRange } from './month-range';

/**
 * The dashboard's content: a month's figures and the menu. `bottomPad` is the free space below it.
 */
export function DashboardBody({ bottomPad }: { bottomPad?: number }) {
  const end = usePageEnd(bottomPad);
  const isFactory = useIsFactory();
  // While a menu item is being dragged, scrolling and pull to refresh are both off, as either
  // would compete with the drag for the same vertical gesture.
  const { draggingKey } = useMenuDrag();
  const onScroll = useTabBarScrollHandler();
  // 0 is the current month and -1 the previous one. ProductionFigures gets no setter, so nothing
  // in the factory view changes the month.
  const [offset, setOffset] = useState(0);

  // The offset is part of the key, so that the figures of one month aren't taken for those of
  // another. The error and the data are checked separately below: a failed refresh can show its
  // message above figures that are still held, and the message is hidden while a retry is
  // refreshing.
  const { data, error, waiting, refreshing, refetch } = useFetched(
    ['dashboard', offset],
    // Stores the month together with its figures: "this month" may change while the app stays open.
    async () => ({ month: monthRange(offset), figures: await fetchDashboard(offset) }),
    dashboardLoadError,
  );

  if (waiting) return <Loading label="Loading dashboard…" />;
  return (
    <Animated.ScrollView
      scrollEnabled={!draggingKey}
      onScroll={onScroll}
      scrollEventThrottle={16}
      contentContainerStyle={[styles.content, { paddingBottom: end }]}
      refreshControl={
        <RefreshControl
          {...refreshLook}
          enabled={!draggingKey}
          refreshing={refreshing}
          onRefresh={() => refetch()}
        />
      }
    >
      {error !== null && !refreshing && (
        <Card style={styles.error}>
          <Text style={styles.errorText} role="alert" accessibilityLiveRegion="polite">
            {error}
          </Text>
          <Button title="Reintentar" kind="secondary" onPress={() => refetch()} />
        </Card>
      )}
      {data &&
        (isFactory ? (
          <ProductionFigures figures={data.figures} />
        ) : (
          <SalesFigures {...data} offset={offset} onMonth={setOffset} />
        ))}
      <View style={styles.menuTitle}>
        <SectionTitle>Menu</SectionTitle>
      </View>
      <MenuGrid />
    </Animated.ScrollView>
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: spacing.sm, paddingTop: spacing.sm },
  error: { gap: spacing.md, marginHorizontal: spacing.sm, marginBottom: spacing.xl },
  errorText: {
    fontFamily: fonts.regular,
    fontSize: 14,
    lineHeight: 21,
    color: colors.textSecondary,
  },
  menuTitle: { marginBottom: spacing.sm, paddingHorizontal: spacing.sm },
});
