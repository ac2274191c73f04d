/*
 * Shows one deal in tabs, with a form for its fields and lists of its appointments, tasks, notes
 * and payments. The form, the three new entries and the lists are made in DealDetail and handed
 * down to the tabs, so their hooks stay mounted while the user switches between tabs. The chosen
 * tab also goes to useDealLists, which reads a list when its tab is first visited. Saving and
 * deleting sit in a footer that appears with the details tab alone.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { showAlert } from '@/core/device/dialogs';
import { SavingContext } from '@/core/ui/saving-context';
import {
  createAppointment,
  createNote,
  createTask,
  dealRecord,
  deleteOpportunity,
} from '@/corvane/customers/deals/api';
import { useAhead } from '@/corvane/kit/data/use-ahead';
import { useJobs } from '@/corvane/kit/data/use-jobs';
import { formatDate } from '@/corvane/kit/format/dates';
import { useRouter } from '@/corvane/kit/navigation/router';
import { useGoBackFromHere } from '@/corvane/kit/navigation/use-go-back';
import { colors, spacing } from '@/corvane/kit/theme/tokens';
import { Button } from '@/corvane/kit/ui/button';
import { Card, FieldRow } from '@/corvane/kit/ui/card';
import { useFormDraft } from '@/corvane/kit/ui/forms/use-form-draft';
import { RecordTabs } from '@/corvane/kit/ui/record-tabs';
import type { Opportunity, Pipeline } from '@/corvane/records/deals/deal';

import { useNewEntry } from '../use-new-entry';
import { DealFields } from './deal-fields';
import type { DealForm } from './deal-form';
import { DealPeople } from './deal-people';
import { AppointmentTab, NotesTab, TasksTab } from './list-tabs';
import { PaymentsTab } from './payments-tab';
import { QuickActions } from './quick-actions';
import { StageHistory } from './stage-history';
import { useDealLists, type DealTab } from './use-deal-lists';

type Props = {
  deal: Opportunity;
  pipelines: Pipeline[];
  refreshing: boolean;
  /**
   * Reads the deal itself again. The lists of the tabs have their own refetch.
   */
  refetch: () => void;
};

const NO_APPOINTMENT = { title: '', start: '' };

/**
 * Null, for a list not read yet, and an empty list both give the plain label. Three tasks give
 * "Tasks (3)".
 */
const withCount = (label: string, rows: unknown[] | null) =>
  rows?.length ? `${label} (${rows.length})` : label;

export function DealDetail({ deal, pipelines, refreshing, refetch }: Props) {
  const { id } = deal;
  // Opens on the details, which need none of the four lists, so none of them is asked for at
  // first.
  const [tab, setTab] = useState<DealTab>('details');
  const lists = useDealLists(id, tab);
  const { appointments, tasks, notes, financials } = lists;
  const title = deal.name || `Opportunity #${id}`;
  // What was saved shows at once, however long it takes to read the deal again.
  const [start, setStart] = useAhead(deal);
  // Lives above the tabs because both DealFields and the footer use it: one edits the fields, the
  // other saves them and reads whether anything changed.
  const form = useFormDraft({
    place: `deal ${id}`,
    title,
    start,
    record: dealRecord(id, pipelines),
    whyNot: 'Failed to save changes.',
    alertTitle: 'Error',
    // Refers to form inside its own definition. That works because the callback runs later, once
    // useFormDraft has returned; reading form while the hook is being called would throw.
    onClose: () => {
      setStart(form.fields);
      showAlert('Saved', 'Opportunity updated.');
    },
  });

  const router = useRouter();
  // What the three new entries share: the deal's title and the way back to its page. The place
  // differs for each, which keeps a task's text apart from a note's.
  const common = { title, open: () => router.push(`/opportunities/${id}`) };
  const task = useNewEntry({
    ...common,
    place: `task on deal ${id}`,
    empty: '',
    inWords: String,
    failure: 'Failed to add task',
    // The single line typed becomes the task's name. The other fields get fixed starting values,
    // so each task added here begins as Pending with Medium priority.
    add: (text: string) =>
      createTask(id, {
        name: text.trim(),
        description: '',
        priority: 'Medium',
        status: 'Pending',
      }),
  });
  const note = useNewEntry({
    ...common,
    place: `note on deal ${id}`,
    empty: '',
    inWords: String,
    failure: 'Failed to add note',
    add: (text: string) => createNote(id, text.trim()),
  });
  // Unlike the task and the note, this entry holds two texts, so its empty value is an object and
  // inWords has to pick the one that describes it.
  const appointment = useNewEntry({
    ...common,
    place: `appointment on deal ${id}`,
    empty: NO_APPOINTMENT,
    inWords: ({ title: text }) => text,
    failure: 'Could not add appointment. Use date format YYYY-MM-DD HH:MM.',
    // The time goes out as typed, merely trimmed, without being parsed here. A wrong format
    // therefore comes to light when the request fails, which is why the failure text names the
    // expected one.
    add: ({ title: text, start: time }) =>
      createAppointment(id, { title: text.trim(), start_at: time.trim() }),
  });

  return (
    <>
      <RecordTabs
        head={<QuickActions deal={deal} />}
        tabs={[
          { key: 'details', label: 'Details' },
          { key: 'appointment', label: withCount('Appointment', appointments.data) },
          { key: 'tasks', label: withCount('Tasks', tasks.data) },
          { key: 'notes', label: withCount('Notes', notes.data) },
          { key: 'payments', label: 'Payments' },
        ]}
        activeKey={tab}
        onChange={setTab}
        refresh={{
          refreshing,
          // Pulling down reads the deal and its lists, whichever tab is open, so the counts in the
          // labels are renewed too.
          onRefresh: () => {
            refetch();
            lists.refetch();
          },
        }}
      >
        {tab === 'details' && (
          <>
            <DealPeople deal={deal} title={title} />
            <SavingContext value={form.saving}>
              <DealFields deal={deal} title={title} pipelines={pipelines} form={form} />
            </SavingContext>
            <Card title="Business">
              <FieldRow label="Workstation" value={deal.workstation?.company_name} />
              <FieldRow label="Created" value={formatDate(deal.created_at) || null} />
            </Card>
            <StageHistory dealId={id} />
          </>
        )}
        {tab === 'appointment' && <AppointmentTab query={appointments} entry={appointment} />}
        {tab === 'tasks' && <TasksTab dealId={id} query={tasks} entry={task} />}
        {tab === 'notes' && <NotesTab dealId={id} query={notes} entry={note} />}
        {tab === 'payments' && <PaymentsTab query={financials} />}
      </RecordTabs>
      {tab === 'details' && <Footer dealId={id} title={title} form={form} />}
    </>
  );
}

type FooterProps = { dealId: number; title: string; form: DealForm };

/**
 * The bar below the details. Saving works on the form it is given, while deletion is its own job,
 * named after the deal's id, with its own busy state.
 */
function Footer({ dealId, title, form }: FooterProps) {
  const { bottom } = useSafeAreaInsets();
  const goBack = useGoBackFromHere('/opportunities');
  const deletion = useJobs(`deletion of deal ${dealId}`, title);

  const remove = () => {
    // Leaves the page only after the server has deleted the deal. A rejected request throws before
    // goBack, so the user stays on the deal and the job reports the failure.
    const send = async () => {
      await deleteOpportunity(dealId);
      // Before it is read again, and not found.
      goBack();
    };
    // The question goes along with the job, so pressing Delete passes both what to ask and what to
    // send.
    return deletion.run('delete', send, 'Error', {
      whyNot: 'Failed to delete opportunity.',
      ask: {
        title: 'Delete opportunity',
        message: 'This cannot be undone. Continue?',
        action: 'Delete',
        destructive: true,
      },
    });
  };
  // Takes the larger of the two distances and not their sum: with an inset of 34 and a spacing of
  // 12 the padding is 34, and without an inset it is 12.
  return (
    <View style={[styles.footer, { paddingBottom: Math.max(spacing.md, bottom) }]}>
      <Button
        title="Delete"
        icon="trash-outline"
        kind="danger"
        busy={deletion.busy}
        onPress={remove}
      />
      <Button
        title="Save changes"
        busy={form.saving}
        disabled={!form.changed}
        style={styles.save}
        onPress={() => void form.save()}
      />
    </View>
  );
}

/**
 * Save fills the width that Delete leaves over.
 */
const styles = StyleSheet.create({
  footer: {
    flexDirection: 'row',
    gap: spacing.md,
    paddingHorizontal: spacing.lg,
    paddingTop: spacing.md,
    borderTopWidth: 1,
    borderTopColor: colors.borderSubtle,
    backgroundColor: colors.bg,
  },
  save: { flex: 1 },
});
