/*
 * A field shows the current calendar and opens a sheet to pick another one, or all of them. The
 * parent holds the choice: `value` comes in, and a tap on a row goes through `choose` back out to
 * `onChange`. The component itself keeps only whether the sheet is open. One query feeds both the
 * name and colour in the field and the rows in the sheet.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { rowsOfQuery } from '@/corvane/kit/data/row-source';
import type { Query } from '@/corvane/kit/data/use-query';
import { colors, spacing } from '@/corvane/kit/theme/tokens';
import { FieldButton } from '@/corvane/kit/ui/forms/field-button';
import { PickRow } from '@/corvane/kit/ui/pick-row';
import { PickerSheet } from '@/corvane/kit/ui/picker-sheet';
import { uiStyles } from '@/corvane/kit/ui/styles';

import { ALL_CALENDARS } from './use-calendar';

/** A calendar that someone on the staff owns. */
export type StaffCalendar = { id: number | string; name?: string | null; color?: string | null };

type Props = {
  calendars: Query<StaffCalendar[]>;
  /** A calendar's id, or `ALL_CALENDARS`. */
  value: number | string;
  onChange: (value: number | string) => void;
};

export function CalendarPicker({ calendars, value, onChange }: Props) {
  const [open, setOpen] = useState(false);
  const all = value === ALL_CALENDARS;
  // Ids can be numbers or strings, so both sides are compared as text: 7 and "7" are the same
  // calendar.
  const isChosen = ({ id }: StaffCalendar) => String(id) === String(value);
  // Undefined until the query has data, or if no calendar has this id. Unless all calendars are
  // chosen, the field then reads "Calendar" in the brand colour.
  const chosen = calendars.data?.find(isChosen);
  // Used by the "All calendars" row and the calendar rows alike. It also reports a tap on the row
  // that is already selected.
  const choose = (id: number | string) => {
    setOpen(false);
    onChange(id);
  };
  const list = rowsOfQuery(calendars);
  return (
    <View style={styles.field}>
      <FieldButton
        icon={all ? 'calendar-outline' : undefined}
        color={all ? undefined : chosen?.color || colors.brand}
        text={all ? 'All calendars' : chosen?.name || 'Calendar'}
        placeholder=""
        onPress={() => setOpen(true)}
      />
      <PickerSheet
        visible={open}
        title="Calendars"
        closesOnTapOutside
        more={
          <PickRow
            title="All calendars"
            icon="calendar-outline"
            selected={all}
            onPress={() => choose(ALL_CALENDARS)}
          />
        }
        list={{ ...list, error: list.error && NONE }}
        empty={NONE}
        emptyIcon="calendar-outline"
        keyOf={({ id }) => String(id)}
        renderRow={(calendar) => (
          <PickRow
            title={calendar.name || `Calendar #${calendar.id}`}
            picture={<Dot color={calendar.color} />}
            selected={isChosen(calendar)}
            onPress={() => choose(calendar.id)}
          />
        )}
        onClose={() => setOpen(false)}
      />
    </View>
  );
}

/**
 * Stands for an empty list and also replaces the text of a loading error.
 */
const NONE = 'No calendars available.';

/**
 * A missing or empty colour falls back to the brand colour, as it does in the field.
 */
const Dot = ({ color }: { color?: string | null }) => (
  <View style={uiStyles.optionIcon}>
    <View style={[styles.dot, { backgroundColor: color || colors.brand }]} />
  </View>
);

const styles = StyleSheet.create({
  field: { marginHorizontal: spacing.lg, marginBottom: spacing.sm },
  dot: { width: 12, height: 12, borderRadius: 6 },
});
