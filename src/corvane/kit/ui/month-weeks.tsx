import { Fragment, type ReactNode } from 'react';
import { StyleSheet, Text, View, type StyleProp, type ViewStyle } from 'react-native';

import { WEEKDAY_LABELS, type MonthGridCell } from '@/corvane/kit/format/month-grid';
import { colors, fonts } from '@/corvane/kit/theme/tokens';

type Props = {
  /** The days to show, from `buildMonthGrid`. */
  cells: MonthGridCell[];
  /**
   * Renders a day. The returned view needs `flex: 1`, so that all seven days of a week are equally
   * wide.
   */
  renderDay: (cell: MonthGridCell) => ReactNode;
  weekStyle?: StyleProp<ViewStyle>;
};

/** The days of a month in rows of one week, below the initials of the weekdays. */
export const MonthWeeks = ({ cells, renderDay, weekStyle }: Props) => (
  <>
    <View style={styles.week} aria-hidden>
      {WEEKDAY_LABELS.map((weekday, i) => (
        <Text key={i} style={styles.weekday}>
          {weekday}
        </Text>
      ))}
    </View>
    {[0, 7, 14, 21, 28, 35].map((first) => (
      <View key={first} style={[styles.week, weekStyle]}>
        {cells.slice(first, first + 7).map((cell) => (
          <Fragment key={cell.dateKey}>{renderDay(cell)}</Fragment>
        ))}
      </View>
    ))}
  </>
);

const styles = StyleSheet.create({
  week: { flexDirection: 'row' },
  weekday: {
    flex: 1,
    minHeight: 24,
    textAlign: 'center',
    fontFamily: fonts.medium,
    fontSize: 12,
    lineHeight: 18,
    color: colors.textMuted,
  },
});
