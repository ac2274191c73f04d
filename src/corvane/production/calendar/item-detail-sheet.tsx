/*
 * Shows a calendar entry in a sheet and lets the status of a job be changed. Appointments and jobs
 * share the layout, but only jobs have an assignee, an order row and a status. A new status goes
 * from the choice field through `run` to `changeRecord`, and the parent is told once that
 * succeeds. The parent also holds the shown item and takes the sheet away by passing null.
 */
import { StyleSheet, Text, View } from 'react-native';

import { changeRecord } from '@/core/api/change-record';
import { dayOfKey } from '@/core/dates/day-key';
import { SavingContext } from '@/core/ui/saving-context';
import { useJobs } from '@/corvane/kit/data/use-jobs';
import { english } from '@/corvane/kit/format/time-labels';
import { titled } from '@/corvane/kit/format/words';
import { spacing } from '@/corvane/kit/theme/tokens';
import { BottomSheet } from '@/corvane/kit/ui/bottom-sheet';
import { ChoiceField } from '@/corvane/kit/ui/forms/choice-field';
import { IconButton } from '@/corvane/kit/ui/icon-button';
import { InfoRow } from '@/corvane/kit/ui/info-row';
import { Pill } from '@/corvane/kit/ui/pill';
import { text } from '@/corvane/kit/ui/styles';

import type { CalendarItem } from './calendar-item';
import { EVENT_STATUSES, isOfOrder, jobRecord, orderOf } from './job';

type Callbacks = {
  onClose: () => void;
  /**
   * Called right after `onClose`, with the id of the linked order.
   */
  onOpenOrder: (id: number) => void;
  /** Called once the new status is saved. */
  onStatusChanged: () => void;
};

type Props = Callbacks & {
  /** The calendar entry to show. Null closes the sheet. */
  item: CalendarItem | null;
  /**
   * If false, the status choice gets the same saving context as during a save, and a hint says who
   * may change it.
   */
  canEdit: boolean;
};

/** A sheet with the details of a calendar entry. */
export function ItemDetailSheet({ item, canEdit, ...callbacks }: Props) {
  if (!item) return null;
  const { isAppointment, category, color, time } = item;
  const details = isAppointment ? item.notes : item.description;
  return (
    <BottomSheet visible maxHeight={0.88} closesOnTapOutside onClose={callbacks.onClose}>
      <View style={styles.head}>
        <View style={[styles.colour, { backgroundColor: color }]} />
        <Text style={[text.heading, styles.title]} role="heading" numberOfLines={2}>
          {item.title || (isAppointment ? 'Appointment' : 'Event')}
        </Text>
        <IconButton atEdge icon="close" label="Close" onPress={callbacks.onClose} />
      </View>
      {category && <Pill label={titled(category)} />}
      <View>
        <InfoRow icon="calendar-outline" label="Date" value={longDay(item.date)} />
        <InfoRow icon="time-outline" label="Time" value={time || '—'} />
        {!isAppointment && (
          <InfoRow icon="person-outline" label="Assignee" value={item.assigneeName || '—'} />
        )}
        {isOfOrder(item) && <OrderRow item={item} {...callbacks} />}
        <InfoRow icon="document-text-outline" label={isAppointment ? 'Notes' : 'Description'}>
          <Text style={text.name}>{details || '—'}</Text>
        </InfoRow>
      </View>
      {!isAppointment && (
        <StatusChoice
          key={item.key}
          item={item}
          canEdit={canEdit}
          onStatusChanged={callbacks.onStatusChanged}
        />
      )}
    </BottomSheet>
  );
}

/**
 * A key that can't be read as a date is shown as it is, and an empty one as a dash.
 */
function longDay(key: string): string {
  const day = dayOfKey(key);
  const parts = { weekday: 'long', month: 'long', day: 'numeric', year: 'numeric' } as const;
  return day ? english(day, parts) : key || '—';
}

/**
 * The row can be pressed only with both a label and an order id. A job can count as an order's by
 * its module alone, and then there may be no id to open.
 */
function OrderRow({ item, onClose, onOpenOrder }: Callbacks & { item: CalendarItem }) {
  const order = orderOf(item);
  // The `!` holds because `open` is passed on only if `order` is set.
  const open = () => {
    onClose();
    onOpenOrder(order!);
  };
  return (
    <InfoRow
      icon="cube-outline"
      label="Linked order"
      value={item.orderLabel || '—'}
      onPress={item.orderLabel && order ? open : undefined}
    />
  );
}

type ChoiceProps = Pick<Props, 'canEdit' | 'onStatusChanged'> & { item: CalendarItem };

/**
 * It is keyed by the item, so another job mounts a new choice instead of reusing the hooks of the
 * last one.
 */
function StatusChoice({ item, canEdit, onStatusChanged }: ChoiceProps) {
  // While `chosen` is set, it wins over the item's status. A job with neither counts as pending,
  // and a status outside `EVENT_STATUSES` selects no option.
  const { busy, content: chosen, run } = useJobs<string>(`job ${item.id}`, item.title || 'Event');
  // The chosen status shows optimistically. On failure it visibly reverts, so no message is shown
  // here.
  const status = chosen ?? (item.status || 'pending');

  const choose = async (content: string) => {
    const record = jobRecord(item.id);
    // The change names only the status, although a job is written as a whole: the record's `write`
    // builds the full body from an item.
    const change = () => changeRecord(record, { status: content }, item);
    const how = { content, inline: true };
    // The parent hears of the change only if `run` gives a truthy result.
    if (await run('status', change, 'Could not change the status', how)) onStatusChanged();
  };

  return (
    <SavingContext value={busy || !canEdit}>
      <ChoiceField
        label="Status"
        hint={canEdit ? undefined : 'Only the event creator or an admin can change status.'}
        options={EVENT_STATUSES.map(({ label }) => label)}
        colors={EVENT_STATUSES.map(({ color }) => color)}
        value={EVENT_STATUSES.find(({ value }) => value === status)?.label ?? null}
        onChange={(label) => {
          // The field works with labels, so the label is turned back into its value: "In Progress"
          // gives "in_progress". This needs the labels to be unique. The `!` holds because the
          // field's options come from the same list.
          const { value } = EVENT_STATUSES.find((one) => one.label === label)!;
          // Choosing the current status again saves nothing.
          if (value !== status) void choose(value);
        }}
      />
    </SavingContext>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  colour: { width: 4, height: 32, borderRadius: 2 },
  title: { flex: 1 },
});
