/*
 * Shows a time as a button that opens a card with columns for hour, minute and half of the day.
 * The value comes in as 24-hour text, is split into a 12-hour time for the columns, and is joined
 * again on Done. Until then choices live in the picker alone, so closing it in another way drops
 * them.
 */
import { useRef, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';

import { colors, fonts, radius, spacing } from '@/corvane/kit/theme/tokens';

import { uiStyles } from '../styles';
import { FieldButton } from './field-button';
import { FormField } from './form-field';
import { PickerCard } from './picker-card';
import { Button } from '../button';
import { readTime, timeInWords, twoDigits, writeTime, type Half } from './time-of-day';

const HOURS = Array.from({ length: 12 }, (_, i) => i + 1);
/**
 * 0 to 55 in steps of five. A minute such as 7 matches no entry, so none is marked, but it stays
 * in the time until another is chosen.
 */
const MINUTES = Array.from({ length: 12 }, (_, i) => i * 5);
const HALVES: Half[] = ['AM', 'PM'];

/**
 * The scroll offsets count on this height for each entry. A column is five entries high with a
 * padding of two at both ends, so even the first and last entry can reach the middle.
 */
const ENTRY_HEIGHT = 44;

type Props = {
  label?: string;
  /** A 24-hour time, such as 13:05. */
  value: string;
  onChange: (time: string) => void;
};

export function TimeField({ label, value, onChange }: Props) {
  // The picker is mounted only while open, so each opening starts from the current `value`.
  const [open, setOpen] = useState(false);
  return (
    <FormField label={label}>
      <FieldButton
        label={label}
        icon="time-outline"
        text={timeInWords(readTime(value))}
        placeholder=""
        onPress={() => setOpen(true)}
      />
      {open && (
        <TimePicker
          title={label ?? 'Select time'}
          value={value}
          onClose={() => setOpen(false)}
          onPick={(time) => {
            setOpen(false);
            onChange(time);
          }}
        />
      )}
    </FormField>
  );
}

type PickerProps = {
  title: string;
  value: string;
  onClose: () => void;
  onPick: (time: string) => void;
};

function TimePicker({ title, value, onClose, onPick }: PickerProps) {
  // Read once, on mount. Text that can't be parsed becomes 9:00 AM, so Done then returns 09:00.
  const [time, setTime] = useState(() => readTime(value));
  return (
    <PickerCard label={title} onClose={onClose}>
      <Text style={styles.title} role="heading">
        {title}
      </Text>
      <View style={styles.clock}>
        <Column
          label="Hour"
          entries={HOURS}
          chosen={time.hour}
          onChoose={(hour) => setTime({ ...time, hour })}
        />
        <Text style={styles.colon}>:</Text>
        <Column
          label="Minute"
          entries={MINUTES}
          chosen={time.minute}
          inWords={twoDigits}
          onChoose={(minute) => setTime({ ...time, minute })}
        />
        <Column
          label="Half of the day"
          entries={HALVES}
          chosen={time.half}
          onChoose={(half) => setTime({ ...time, half })}
        />
      </View>
      <Button title="Done" onPress={() => onPick(writeTime(time))} />
    </PickerCard>
  );
}

type ColumnProps<Value> = {
  label: string;
  entries: Value[];
  chosen: Value;
  inWords?: (entry: Value) => string;
  onChoose: (entry: Value) => void;
};

/** One column of the time picker. It scrolls the chosen entry to its middle. */
function Column<Value extends string | number>(props: ColumnProps<Value>) {
  const { label, entries, chosen, inWords = String, onChoose } = props;
  const scroller = useRef<ScrollView>(null);
  // Scrolls to the last entry that isn't above `entry`, so `entries` must be in ascending order;
  // “AM” sorts before “PM”. Minute 7 finds 5 at place 1 and scrolls to 44. With 88 of padding,
  // that entry spans 132 to 176, the middle of the visible 44 to 264.
  const show = (entry: Value, animated: boolean) => {
    const place = entries.findLastIndex((other) => other <= entry);
    scroller.current?.scrollTo({ y: place * ENTRY_HEIGHT, animated });
  };
  // The first scroll waits for `onLayout`, when the column has its size, and isn't animated, so
  // the picker opens in place.
  return (
    <ScrollView
      ref={scroller}
      style={styles.column}
      contentContainerStyle={styles.entries}
      role="radiogroup"
      aria-label={label}
      showsVerticalScrollIndicator={false}
      onLayout={() => show(chosen, false)}
    >
      {entries.map((entry) => (
        <Entry
          key={entry}
          text={inWords(entry)}
          chosen={entry === chosen}
          onPress={() => {
            onChoose(entry);
            // `chosen` still holds the old value in this handler, so the pressed entry is passed
            // instead.
            show(entry, true);
          }}
        />
      ))}
    </ScrollView>
  );
}

type EntryProps = { text: string; chosen: boolean; onPress: () => void };

function Entry({ text, chosen, onPress }: EntryProps) {
  return (
    <Pressable
      role="radio"
      aria-checked={chosen}
      style={({ pressed }) => [styles.entry, chosen && styles.chosen, pressed && uiStyles.pressed]}
      onPress={onPress}
    >
      <Text style={[styles.entryText, chosen && styles.chosenText]}>{text}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  title: { fontFamily: fonts.semibold, fontSize: 16, lineHeight: 24, color: colors.text },
  clock: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    marginVertical: spacing.lg,
  },
  column: { flex: 1, height: 5 * ENTRY_HEIGHT },
  entries: { paddingVertical: 2 * ENTRY_HEIGHT },
  colon: { fontFamily: fonts.semibold, fontSize: 20, lineHeight: 30, color: colors.textMuted },
  entry: {
    height: ENTRY_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.sm,
  },
  chosen: { backgroundColor: colors.brand },
  entryText: {
    fontFamily: fonts.medium,
    fontSize: 16,
    lineHeight: 24,
    color: colors.textSecondary,
  },
  chosenText: { color: colors.onBrand },
});
