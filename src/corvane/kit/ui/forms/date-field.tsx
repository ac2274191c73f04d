import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { dayOfKey, toDateKey } from '@/core/dates/day-key';
import { buildMonthGrid, monthTitle, type MonthGridCell } from '@/corvane/kit/format/month-grid';
import { formatSectionTitle } from '@/corvane/kit/format/section-title';
import { colors, fonts, spacing } from '@/corvane/kit/theme/tokens';

import { Button } from '../button';
import { IconButton } from '../icon-button';
import { MonthWeeks } from '../month-weeks';
import { uiStyles } from '../styles';
import { FieldButton } from './field-button';
import { FormField, type FieldProps } from './form-field';
import { PickerCard } from './picker-card';

type Props = FieldProps & {
  /** A day such as 2026-01-03, or an empty text. */
  value: string;
  /** Called with an empty string when the date is cleared. A required date can't be cleared. */
  onChange: (dateKey: string) => void;
};

export function DateField({ value, onChange, ...field }: Props) {
  const { label, required } = field;
  const [open, setOpen] = useState(false);
  return (
    <FormField {...field}>
      <FieldButton
        label={label}
        icon="calendar-outline"
        text={dayOfKey(value) && formatSectionTitle(value)}
        placeholder="Select a date"
        onPress={() => setOpen(true)}
      />
      {open && (
        <MonthPicker
          label={label ?? 'Select a date'}
          value={value}
          canClear={!!value && !required}
          onClose={() => setOpen(false)}
          onPick={(dateKey) => {
            setOpen(false);
            onChange(dateKey);
          }}
        />
      )}
    </FormField>
  );
}

type PickerProps = {
  label: string;
  value: string;
  canClear: boolean;
  onClose: () => void;
  onPick: (dateKey: string) => void;
};

function MonthPicker({ label, value, canClear, onClose, onPick }: PickerProps) {
  const [shown, setShown] = useState(() => {
    const day = dayOfKey(value) ?? new Date();
    return new Date(day.getFullYear(), day.getMonth(), 1);
  });
  const year = shown.getFullYear();
  const month = shown.getMonth();
  const cells = buildMonthGrid(year, month);
  const step = (months: number) => setShown(new Date(year, month + months, 1));

  return (
    <PickerCard label={label} onClose={onClose}>
      <View style={styles.head}>
        <IconButton icon="chevron-back" label="Previous month" onPress={() => step(-1)} />
        <Text style={styles.title} role="heading" accessibilityLiveRegion="polite">
          {monthTitle(year, month)}
        </Text>
        <IconButton icon="chevron-forward" label="Next month" onPress={() => step(1)} />
      </View>
      <MonthWeeks
        cells={cells}
        renderDay={(cell) => (
          <DayCell
            cell={cell}
            selected={cell.dateKey === value}
            onPress={() => onPick(cell.dateKey)}
          />
        )}
      />
      <View style={styles.shortcuts}>
        {canClear && (
          <Button
            title="Clear"
            kind="secondary"
            style={styles.shortcut}
            onPress={() => onPick('')}
          />
        )}
        <Button
          title="Today"
          kind="secondary"
          style={styles.shortcut}
          onPress={() => onPick(toDateKey(new Date()))}
        />
      </View>
    </PickerCard>
  );
}

type CellProps = { cell: MonthGridCell; selected: boolean; onPress: () => void };

function DayCell({ cell, selected, onPress }: CellProps) {
  const ringed = cell.isToday && !selected;
  return (
    <Pressable
      role="button"
      aria-label={formatSectionTitle(cell.dateKey)}
      aria-selected={selected}
      style={({ pressed }) => [styles.cell, pressed && uiStyles.pressed]}
      onPress={onPress}
    >
      <View style={[styles.circle, selected && styles.filled, ringed && styles.ring]}>
        <Text
          style={[
            styles.day,
            !cell.inMonth && styles.outside,
            ringed && styles.ringedDay,
            selected && styles.filledDay,
          ]}
        >
          {cell.day}
        </Text>
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', marginBottom: spacing.sm },
  title: {
    flex: 1,
    textAlign: 'center',
    fontFamily: fonts.semibold,
    fontSize: 16,
    lineHeight: 24,
    color: colors.text,
  },
  cell: { flex: 1, alignItems: 'center', justifyContent: 'center', minHeight: 42 },
  circle: {
    width: 38,
    height: 38,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 19,
  },
  filled: { backgroundColor: colors.text },
  ring: { borderWidth: 1, borderColor: colors.brand },
  day: { fontFamily: fonts.medium, fontSize: 14, lineHeight: 21, color: colors.text },
  outside: { color: colors.textMuted },
  ringedDay: { color: colors.brand },
  filledDay: { color: colors.bg },
  shortcuts: { flexDirection: 'row', gap: spacing.md, marginTop: spacing.md },
  shortcut: { flex: 1 },
});
