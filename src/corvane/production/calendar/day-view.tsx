/*
 * Shows a day's timeline in a tall sheet, with a footer to move by one day or add an event. The
 * parent owns the date and the items: the arrows only call back, and another day appears once new
 * props come in. The sheet's own scrolling is off, because the timeline scrolls its hours itself.
 * The form for a new event is a sibling of the sheet and starts with the shown day.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { spacing } from '@/corvane/kit/theme/tokens';
import { BottomSheet } from '@/corvane/kit/ui/bottom-sheet';
import { Button } from '@/corvane/kit/ui/button';
import { IconButton } from '@/corvane/kit/ui/icon-button';
import { NewEventModal } from '@/corvane/records/calendar/new-event-modal';

import type { CalendarItem } from './calendar-item';
import { dayTitle } from './calendar-place';
import { DayTimeline } from './day-timeline';

type Props = {
  /** The day to show. Null closes the sheet. */
  date: string | null;
  /**
   * The items of `date` alone: they go to the timeline unfiltered.
   */
  items: CalendarItem[];
  onClose: () => void;
  onPrevDay: () => void;
  onNextDay: () => void;
  onPressItem: (item: CalendarItem) => void;
};

/** A sheet over the month view that shows one of its days. */
export function DayView({ date, items, onClose, onPrevDay, onNextDay, onPressItem }: Props) {
  // Must stay above the early return, since React needs the same hooks to run on every render.
  const [adding, setAdding] = useState(false);
  if (!date) return null;
  return (
    <>
      <BottomSheet
        visible
        title={dayTitle(date)}
        tall
        scrolls={false}
        closesOnTapOutside
        footer={
          <View style={styles.foot}>
            <IconButton icon="chevron-back" label="Previous day" circled onPress={onPrevDay} />
            <Button
              title="Event"
              label="Add event"
              icon="add"
              style={styles.add}
              onPress={() => setAdding(true)}
            />
            <IconButton icon="chevron-forward" label="Next day" circled onPress={onNextDay} />
          </View>
        }
        onClose={onClose}
      >
        <DayTimeline date={date} items={items} onPressItem={onPressItem} />
      </BottomSheet>
      <NewEventModal visible={adding} defaultDate={date} onClose={() => setAdding(false)} />
    </>
  );
}

const styles = StyleSheet.create({
  foot: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  add: { flex: 1 },
});
