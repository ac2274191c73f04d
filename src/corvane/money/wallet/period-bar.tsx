/*
 * Lets the user step through periods and switch their length. It keeps no state: both values come
 * from the parent, and a press merely reports the wanted value, which shows once the parent passes
 * it back.
 */
import { StyleSheet, View } from 'react-native';

import { spacing } from '@/corvane/kit/theme/tokens';
import { IconButton } from '@/corvane/kit/ui/icon-button';
import { Segmented } from '@/corvane/kit/ui/segmented';
import { PaddedContext } from '@/corvane/kit/ui/side-margins';

import { PERIOD_LABELS, type Period } from './wallet-feed';

type Props = {
  period: Period;
  /** Which period is shown: 0 is the current one, -1 the one before. */
  periodOffset: number;
  /**
   * Reports the new period alone. Whether the offset should change with it is up to the parent.
   */
  onPeriodChange: (period: Period) => void;
  /**
   * Gets the new offset itself, not a step: from -2, back reports -3 and forward reports -1.
   * Forward is disabled from 0 on, so the bar doesn't lead into future periods.
   */
  onOffsetChange: (offset: number) => void;
};

export function PeriodBar({ period, periodOffset, onPeriodChange, onOffsetChange }: Props) {
  return (
    <View style={styles.row}>
      <View style={styles.arrows}>
        <IconButton
          icon="chevron-back"
          label="Previous period"
          onPress={() => onOffsetChange(periodOffset - 1)}
        />
        <IconButton
          icon="chevron-forward"
          label="Next period"
          disabled={periodOffset >= 0}
          onPress={() => onOffsetChange(periodOffset + 1)}
        />
      </View>
      <View style={styles.periods}>
        <PaddedContext value>
          <Segmented options={PERIOD_LABELS} value={period} onChange={onPeriodChange} />
        </PaddedContext>
      </View>
    </View>
  );
}

/**
 * `flex: 1` gives the period buttons the width that the arrows leave.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: spacing.sm, paddingLeft: spacing.sm, paddingRight: spacing.lg },
  // The arrows have the same height as the period buttons beside them.
  arrows: { flexDirection: 'row', alignItems: 'center', height: 46 },
  periods: { flex: 1 },
});
