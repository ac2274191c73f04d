/*
 * Draws whole weeks as rows of seven pressable days and marks the busy ones. It keeps no state:
 * the selection comes in as `day`, and a press reports the new date to the parent, which renders
 * the grid again. Dates stay texts of the form yyyy-mm-dd throughout, so days and months are
 * compared by comparing texts.
 */
import { Pressable, Text, View } from 'react-native';

import type { Language } from '@/core/preferences/types';
import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';
import type { Cita } from '@/workshop/records/types';

import { ocurre } from './days';
import { dayName } from './labels';

/**
 * Starts on Monday, like the rows below, so each letter stands above its column. The letters
 * differ from each other, which lets them serve as keys.
 */
const WEEKDAYS = ['L', 'M', 'X', 'J', 'V', 'S', 'D'];

type Props = {
  /** The days to show. They form whole weeks, each of which starts on a Monday. */
  days: string[];
  /** The selected day. Days outside its month are dimmed. */
  day: string;
  today: string;
  events: Cita[];
  zone: string;
  language: Language;
  onChoose: (day: string) => void;
};

/** The days of a month or a week, with a dot under those on which something happens. */
export function DayGrid({ days, day, today, events, zone, language, onChoose }: Props) {
  const { st } = useThemeStyles(styles);
  // Worked out once per render, so that each cell needs just a lookup. For a day, the search stops
  // at the first event that falls on it.
  const busyDays = new Set(days.filter((one) => events.some((event) => ocurre(event, one, zone))));
  // Every index divisible by 7 starts a row and the others add nothing: 42 days give six rows, 7
  // days give one.
  const weeks = days.flatMap((_, i) => (i % 7 ? [] : [days.slice(i, i + 7)]));

  return (
    <View style={st.grid}>
      <View style={st.week} aria-hidden>
        {WEEKDAYS.map((weekday) => (
          <Text key={weekday} style={st.weekday}>
            {weekday}
          </Text>
        ))}
      </View>
      {weeks.map((week) => (
        <View key={week[0]} style={st.week}>
          {week.map((one) => {
            // This is the selected day, not today. Both can fall on the same cell, and then the
            // text colour of the selection is applied last.
            const chosen = one === day;
            return (
              <Pressable
                key={one}
                role="button"
                aria-label={dayName(one, language)}
                aria-selected={chosen}
                style={({ pressed }) => [st.day, chosen && st.chosen, pressed && st.pressed]}
                onPress={() => onChoose(one)}
              >
                <Text
                  style={[
                    st.number,
                    one.slice(0, 7) !== day.slice(0, 7) && st.otherMonth,
                    one === today && st.today,
                    chosen && st.chosenText,
                  ]}
                >
                  {Number(one.slice(8))}
                </Text>
                <View style={[st.dot, busyDays.has(one) && (chosen ? st.chosenDot : st.busyDot)]} />
              </Pressable>
            );
          })}
        </View>
      ))}
    </View>
  );
}

/**
 * Later entries in a style array win, so the cell lists them from general to specific. `today`
 * sets no colour and leaves the one for dimmed or normal days in place, while `chosenText`
 * overrides both to stay readable on the accent background.
 */
const styles = (C: Tema) =>
  ({
    grid: { gap: 2 },
    week: { flexDirection: 'row', gap: 2 },
    weekday: { flex: 1, fontSize: 12, lineHeight: 20, textAlign: 'center', color: C.muted },
    day: {
      flex: 1,
      alignItems: 'center',
      justifyContent: 'center',
      gap: 3,
      minHeight: 46,
      borderRadius: 12,
    },
    chosen: { backgroundColor: C.accent },
    pressed: { opacity: 0.6 },
    number: { fontSize: 15, lineHeight: 20, color: C.text },
    otherMonth: { color: C.muted },
    today: { fontSize: 15, fontWeight: '800' },
    chosenText: { color: C.onAccent },
    dot: { width: 5, height: 5, borderRadius: 3 },
    busyDot: { backgroundColor: C.accent },
    chosenDot: { backgroundColor: C.onAccent },
  }) as const;
