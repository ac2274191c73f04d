/*
 * Lists the events of one day as cards that can be pressed. The parent passes the events of its
 * whole period, and each list picks its own from them. A press hands the event object itself back
 * to the parent, which opens it for editing.
 */
import { Pressable, View } from 'react-native';

import type { Language } from '@/core/preferences/types';
import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';
import { AppText } from '@/core/ui/app-text';
import type { Cita } from '@/workshop/records/types';

import { ocurre } from './days';
import { dayHeading, hoursOf, stateName } from './labels';

type Props = {
  day: string;
  events: Cita[];
  zone: string;
  language: Language;
  onOpen: (event: Cita) => void;
};

/** The events of one day, below a heading with the date. */
export function DayEvents({ day, events, zone, language, onOpen }: Props) {
  // An event from 22:00 on the 7th to 02:00 on the 8th passes this filter for both days, so a week
  // shows it twice. The filter keeps the order of the incoming array; nothing is sorted here.
  const ofTheDay = events.filter((event) => ocurre(event, day, zone));
  return (
    <View style={{ gap: 8 }}>
      <AppText kind="heading">{dayHeading(day, language)}</AppText>
      {ofTheDay.map((event) => (
        <EventCard key={event.id} event={event} zone={zone} onPress={() => onOpen(event)} />
      ))}
      {!ofTheDay.length && <AppText kind="muted">Sin eventos</AppText>}
    </View>
  );
}

type CardProps = { event: Cita; zone: string; onPress: () => void };

/**
 * The hours are those of the whole event, not cut to the day of the list: an event that runs over
 * midnight shows the same times under both days.
 */
function EventCard({ event, zone, onPress }: CardProps) {
  const { st } = useThemeStyles(styles);
  const { title, location, description, status } = event;
  return (
    <Pressable
      role="button"
      style={({ pressed }) => [st.card, pressed && st.pressed]}
      onPress={onPress}
    >
      <View style={[st.bar, status === 'completed' && st.doneBar]} />
      <View style={st.texts}>
        <AppText kind="detail">{hoursOf(event, zone)}</AppText>
        <AppText kind="strong">{title}</AppText>
        {!!location && <AppText kind="detail">{location}</AppText>}
        {!!description && (
          <AppText kind="detail" numberOfLines={2}>
            {description}
          </AppText>
        )}
        <AppText kind="detail">{stateName(event)}</AppText>
      </View>
    </Pressable>
  );
}

/**
 * Built from the theme's colours. `doneBar` replaces just the colour of `bar`, so it must come
 * after it in the style array.
 */
const styles = (C: Tema) =>
  ({
    card: {
      flexDirection: 'row',
      overflow: 'hidden',
      borderRadius: 14,
      borderWidth: 1,
      borderColor: C.border,
      backgroundColor: C.card,
    },
    pressed: { opacity: 0.7 },
    bar: { width: 4, backgroundColor: C.accent },
    doneBar: { backgroundColor: C.muted },
    texts: { flex: 1, gap: 2, padding: 12 },
  }) as const;
