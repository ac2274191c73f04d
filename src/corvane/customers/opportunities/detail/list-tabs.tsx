/*
 * Fills the tasks, notes and appointments tabs, each a card with an input for a new entry above
 * the list of saved ones. The saved rows come from `query`, while `entry` carries the input's
 * state and the text being added, so a new entry is visible before it is among the rows. Tasks and
 * notes take their input from `Composer`; appointments need two fields and build their own form
 * around the same button.
 */
import { StyleSheet, Text, TextInput, View } from 'react-native';

import { deleteNote, deleteTask } from '@/corvane/customers/opportunities/api';
import { formatDate } from '@/corvane/kit/format/dates';
import { colors, spacing } from '@/corvane/kit/theme/tokens';
import { Card } from '@/corvane/kit/ui/card';
import { boxStyles } from '@/corvane/kit/ui/forms/box-style';
import { text } from '@/corvane/kit/ui/styles';

import { Composer, SquareButton } from '../composer';
import type { NewEntry } from '../use-new-entry';
import { EntryList, EntryRow } from './entry-list';
import type { OpportunityLists } from './use-opportunity-lists';

/**
 * `List` picks the query type from `OpportunityLists`, and `Fields` is what the input collects:
 * one string for a task or note, an object for an appointment.
 */
type Props<List extends keyof OpportunityLists, Fields> = {
  opportunityId: number;
  query: OpportunityLists[List];
  entry: NewEntry<Fields>;
};

export function TasksTab({ opportunityId, query, entry }: Props<'tasks', string>) {
  return (
    <Card>
      <Composer placeholder="Add a task…" {...entry.composer} />
      <EntryList query={query} rows={query.data ?? []} adding={entry.adding} empty="No tasks yet.">
        {({ id, name, priority, status }) => (
          <EntryRow
            key={id}
            title={name ?? ''}
            details={[priority, status]}
            deletion={{ of: `task ${id}`, send: () => deleteTask(opportunityId, id) }}
          />
        )}
      </EntryList>
    </Card>
  );
}

export function NotesTab({ opportunityId, query, entry }: Props<'notes', string>) {
  return (
    <Card>
      <Composer placeholder="Add a note…" {...entry.composer} />
      <EntryList query={query} rows={query.data ?? []} adding={entry.adding} empty="No notes yet.">
        {({ id, content, description, user, created_at }) => (
          <EntryRow
            key={id}
            title={content ?? description ?? ''}
            details={[user?.name, formatDate(created_at)]}
            deletion={{ of: `note ${id}`, send: () => deleteNote(opportunityId, id) }}
          />
        )}
      </EntryList>
    </Card>
  );
}

type NewAppointment = { title: string; start: string };

/**
 * `opportunityId` is omitted because nothing here needs it: adding goes through `entry.submit`,
 * and the rows have no delete button.
 */
export function AppointmentTab({
  query,
  entry,
}: Omit<Props<'appointments', NewAppointment>, 'opportunityId'>) {
  const { fields, setFields, busy, submit } = entry;
  // Both fields need more than spaces: a title of "Visit" with a start of " " keeps the button
  // disabled. The format of the start is not checked here.
  const disabled = busy || !fields.title.trim() || !fields.start.trim();
  const input = (field: keyof NewAppointment, placeholder: string) => ({
    style: [boxStyles.box, boxStyles.text, styles.input],
    value: fields[field],
    placeholder,
    placeholderTextColor: colors.placeholder,
    'aria-label': placeholder,
    // The updater form merges into the latest fields, so typing in one input keeps the other's
    // text.
    onChangeText: (typed: string) => setFields((now) => ({ ...now, [field]: typed })),
  });
  return (
    <Card>
      <View style={styles.form}>
        <Text style={text.caption}>New appointment</Text>
        <TextInput {...input('title', 'Title')} />
        <View style={styles.row}>
          <TextInput {...input('start', 'YYYY-MM-DD HH:MM')} autoCorrect={false} />
          <SquareButton icon="add" disabled={disabled} onPress={submit} />
        </View>
      </View>
      <EntryList
        query={query}
        rows={query.data ?? []}
        adding={entry.adding}
        empty="No appointments yet."
      >
        {({ id, title, start_date, date, created_at }) => (
          <EntryRow
            key={id}
            title={title ?? 'Appointment'}
            details={[formatDate(start_date ?? date ?? created_at)]}
          />
        )}
      </EntryList>
    </Card>
  );
}

const styles = StyleSheet.create({
  form: { gap: spacing.sm, marginBottom: spacing.sm },
  row: { flexDirection: 'row', gap: spacing.sm },
  input: { flexGrow: 1, flexShrink: 1, minWidth: 0, outlineStyle: 'solid', outlineWidth: 0 },
});
