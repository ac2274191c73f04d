/*
 * Shows which part of the calendar is in view and turns taps into a new place. It holds no state:
 * the arrows pass on the place one step back or forward, the switch passes one in the chosen view,
 * and the bar changes only once the caller hands the new place back.
 */
import { StyleSheet, Text, View } from 'react-native';

import { toDateKey } from '@/core/dates/day-key';
import { spacing } from '@/corvane/kit/theme/tokens';
import { IconButton } from '@/corvane/kit/ui/icon-button';
import { Segmented, type SegmentOption } from '@/corvane/kit/ui/segmented';
import { text } from '@/corvane/kit/ui/styles';

import {
  placeOf,
  placeTitle,
  stepped,
  viewedAs,
  type CalendarPlace,
  type CalendarView,
} from './calendar-place';

type Props = { place: CalendarPlace; onChange: (place: CalendarPlace) => void };

/**
 * The day view is labelled "Today" because choosing it goes to the current date, while the other
 * two start from the place in view.
 */
const VIEWS: SegmentOption<CalendarView>[] = [
  { key: 'day', label: 'Today' },
  { key: 'month', label: 'Month' },
  { key: 'week', label: 'Week' },
];

/** The calendar's title with buttons to step through it, and the choice of day, week or month view. */
export function PlaceBar({ place, onChange }: Props) {
  // The switch reads the clock at the tap, not at render, so "Today" is right even if the bar was
  // last drawn before midnight.
  return (
    <>
      <View style={styles.row}>
        <IconButton
          icon="chevron-back"
          label={`Previous ${place.view}`}
          onPress={() => onChange(stepped(place, -1))}
        />
        <Text
          style={[text.heading, styles.title]}
          role="heading"
          numberOfLines={1}
          accessibilityLiveRegion="polite"
        >
          {placeTitle(place)}
        </Text>
        <IconButton
          icon="chevron-forward"
          label={`Next ${place.view}`}
          onPress={() => onChange(stepped(place, 1))}
        />
      </View>
      <Segmented
        options={VIEWS}
        value={place.view}
        onChange={(view) =>
          onChange(view === 'day' ? placeOf(toDateKey(new Date()), view) : viewedAs(place, view))
        }
      />
    </>
  );
}

/**
 * The title takes all the width between the arrows, so they don't move as its length changes.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: spacing.sm },
  title: { flex: 1, textAlign: 'center' },
});
