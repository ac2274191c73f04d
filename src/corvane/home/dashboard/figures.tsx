/*
 * Draws the dashboard's figures as cards, one set for factories and one for sales. Both take
 * figures already fetched by the caller and keep no state. The sales set also reports month
 * changes as a new offset through onMonth, and the caller then passes in the new month's data. Its
 * revenue card opens the list of receipts, handing over the month and workstation as route
 * parameters.
 */
import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

import { getWorkstationId } from '@/core/spaces/active-workstation';
import { isMoneyKnown, money, MONEY_HIDDEN } from '@/corvane/kit/format/money';
import { useRouter } from '@/corvane/kit/navigation/router';
import { spacing } from '@/corvane/kit/theme/tokens';
import { KpiCard } from '@/corvane/kit/ui/kpi-card';
import { SectionTitle } from '@/corvane/kit/ui/section-title';

import { count, type DashboardFigures } from './dashboard-api';
import type { MonthRange } from './month-range';
import { SectionHeaderWithMonth } from './section-header';

/**
 * Icon colours by area, so that cards on related subjects share one. The const assertion keeps the
 * exact strings as types and makes the properties read-only.
 */
export const MODULE_COLORS = { money: '#4FB477', crm: '#5B9BF0', production: '#E0A94B' } as const;

type Figures = { figures: DashboardFigures };

/**
 * Has no month buttons, so it shows whichever month the caller fetched.
 */
export function ProductionFigures({ figures }: Figures) {
  const { productionValue, productionCount, factoryMetrics } = figures;
  const color = MODULE_COLORS.production;
  return (
    <View style={styles.section}>
      <SectionTitle>Production</SectionTitle>
      <Cards>
        <KpiCard
          label="Production value"
          value={money(productionValue)}
          icon="construct-outline"
          iconColor={color}
        />
        <KpiCard
          label="In production"
          value={count(productionCount)}
          icon="cube-outline"
          iconColor={color}
        />
        <KpiCard
          label="Backlog"
          value={money(factoryMetrics.productionBacklog)}
          icon="layers-outline"
          iconColor={color}
        />
        <KpiCard
          label="WIP value"
          value={money(factoryMetrics.wipValue)}
          icon="hammer-outline"
          iconColor={color}
        />
      </Cards>
    </View>
  );
}

type SalesProps = Figures & {
  /**
   * The month fetched together with the figures, not one worked out again from the offset. The two
   * could differ if the calendar month changes while the app is open.
   */
  month: MonthRange;
  /** The displayed month, relative to the current one: 0 or a negative number. */
  offset: number;
  /**
   * Receives the new offset itself, not a step: going back from -1 passes -2.
   */
  onMonth: (offset: number) => void;
};

export function SalesFigures({ figures, month, offset, onMonth }: SalesProps) {
  const router = useRouter();
  const { storeMetrics, salesKpis, pendingEstimatesValue, approvedEstimatesValue } = figures;
  // money() writes a missing amount as $0, which would read as nothing collected. The card
  // therefore asks isMoneyKnown first and shows MONEY_HIDDEN if the amount isn't known.
  const { cashCollectedPeriod: collected } = storeMetrics;

  // Sends the dates of the displayed month, so the receipts cover the same period as the figure on
  // the card. The workstation is read at the moment of the press, and a missing one becomes an
  // empty string because route parameters are texts.
  const openReceipts = () => {
    const { startDate, endDate } = month;
    router.push({
      pathname: '/dashboard/metric/[metric]',
      params: {
        metric: 'cash-collected',
        title: 'Revenue collected',
        workstationId: String(getWorkstationId() ?? ''),
        startDate,
        endDate,
      },
    });
  };

  // The next button stops at the current month in two ways: it is disabled at offset 0, and
  // Math.min caps the result. From -1 it passes 0, and from 0 it would pass 0 again, never 1.
  return (
    <View style={styles.section}>
      <SectionHeaderWithMonth
        title="Sales"
        month={month.label}
        onPrev={() => onMonth(offset - 1)}
        onNext={() => onMonth(Math.min(0, offset + 1))}
        canGoNext={offset < 0}
      />
      <Cards>
        <KpiCard
          label="Revenue collected"
          value={isMoneyKnown(collected) ? money(collected) : MONEY_HIDDEN}
          icon="cash-outline"
          iconColor={MODULE_COLORS.money}
          onPress={openReceipts}
        />
        <KpiCard
          label="Closed deals"
          value={money(salesKpis.closedDealsValue)}
          icon="checkmark-done-outline"
          iconColor={MODULE_COLORS.money}
        />
        <KpiCard
          label="Estimates sent"
          value={money(pendingEstimatesValue)}
          icon="document-text-outline"
          iconColor={MODULE_COLORS.crm}
        />
        <KpiCard
          label="Waiting deposit"
          value={money(approvedEstimatesValue)}
          icon="hourglass-outline"
          iconColor={MODULE_COLORS.crm}
        />
      </Cards>
    </View>
  );
}

const Cards = ({ children }: PropsWithChildren) => <View style={styles.cards}>{children}</View>;

const styles = StyleSheet.create({
  section: { gap: spacing.sm, marginBottom: spacing.xl, paddingHorizontal: spacing.sm },
  cards: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.md },
});
