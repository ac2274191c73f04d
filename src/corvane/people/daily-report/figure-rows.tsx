/*
 * Draws the report's computed figures as rows with a label on the left and a value on the right.
 * Null means that the figure is unknown and gives a pending text, whereas zero is a real value and
 * is shown.
 */
import { StyleSheet, Text, View } from 'react-native';

import { money } from '@/corvane/kit/format/money';
import { colors, spacing } from '@/corvane/kit/theme/tokens';
import { text } from '@/corvane/kit/ui/styles';

import type { ProductionFigure, SystemFact } from './figures';
import { PM } from './texts';

/** The value produced in a day, week or month, compared with its target. */
export function ProductionRow({ figure }: { figure: ProductionFigure }) {
  // The sign is written by hand and money gets the amount without it: a difference of -4545
  // becomes a minus before money(4545), in the danger colour. Meeting the target exactly gives a
  // plus and zero.
  const { range, produced, target, difference } = figure;
  return (
    <View style={styles.row}>
      <View style={styles.label}>
        <Text style={text.smallName}>{PM.production[range]}</Text>
        <Text style={text.small}>{PM.production.target(money(target))}</Text>
      </View>
      {produced === null || difference === null ? (
        <Text style={[text.muted, styles.pending]}>{PM.production.pending}</Text>
      ) : (
        <View style={styles.amounts}>
          <Text style={text.name}>{money(produced)}</Text>
          <Text style={[text.detail, difference < 0 && styles.missing]}>
            {difference < 0 ? `−${money(-difference)}` : `+${money(difference)}`}
          </Text>
        </View>
      )}
    </View>
  );
}

/**
 * Uses ?? and not ||, so that a count of 0 isn't taken for a pending one.
 */
export function SystemRow({ fact: { key, value } }: { fact: SystemFact }) {
  return (
    <View style={styles.row}>
      <Text style={[text.body, styles.label]}>{PM.system[key]}</Text>
      <Text style={value === null ? text.muted : text.name}>{value ?? PM.system.pending}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: spacing.md,
    minHeight: 44,
    paddingVertical: spacing.xs,
  },
  label: { flex: 1 },
  pending: { flexShrink: 1, textAlign: 'right' },
  amounts: { alignItems: 'flex-end' },
  missing: { color: colors.danger },
});
