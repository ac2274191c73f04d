/*
 * Shows one opportunity in five tabs and holds the state they share. The edit draft and the three
 * new-entry hooks are called here and not in the tabs, because a tab's content is unmounted when
 * another is chosen, and state kept there would go with it. The draft starts from the opportunity,
 * is edited in the fields of the details tab and is saved from the footer, which appears on that
 * tab only. The lists come from `useOpportunityLists`, which is told the active tab.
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
  opportunityRecord,
  deleteOpportunity,
} from '@/corvane/customers/opportunities/api';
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
import type { Opportunity, Pipeline } from '@/corvane/records/opportunities/opportunity';

import { useNewEntry } from '../use-new-entry';
import { AppointmentTab, NotesTab, TasksTab } from './list-tabs';
import { OpportunityFields } from './opportunity-fields';
import type { OpportunityForm } from './opportunity-form';
import { OpportunityPeople } from './opportunity-people';
import { PaymentsTab } from './payments-tab';
import { QuickActions } from './quick-actions';
import { StageHistory } from './stage-history';
import { useOpportunityLists, type OpportunityTab } from './use-opportunity-lists';

type Props = {
  opportunity: Opportunity;
  pipelines: Pipeline[];
  refreshing: boolean;
  refetch: () => void;
};

/**
 * Its fields are empty strings and not undefined, since the form trims both to decide whether the
 * button is enabled.
 */
const NO_APPOINTMENT = { title: '', start: '' };

/**
 * Null and an empty list both give the bare label, so no tab reads "Notes (0)"; three rows give
 * "Notes (3)".
 */
const withCount = (label: string, rows: unknown[] | null) =>
  rows?.length ? `${label} (${rows.length})` : label;

export function OpportunityDetail({ opportunity, pipelines, refreshing, refetch }: Props) {
  const { id } = opportunity;
  const [tab, setTab] = useState<OpportunityTab>('details');
  const lists = useOpportunityLists(id, tab);
  const { appointments, tasks, notes, financials } = lists;
  const title = opportunity.name || `Opportunity #${id}`;
  // After saving, show the saved values at once, without waiting for the refetch.
  const [start, setStart] = useAhead(opportunity);
  // `onClose` does not leave the page here: it makes the draft's fields the new starting values
  // and reports the save. It can refer to `form` inside the options that create it because it runs
  // later.
  const form = useFormDraft({
    place: `opportunity ${id}`,
    title,
    start,
    record: opportunityRecord(id, pipelines),
    whyNot: 'Failed to save changes.',
    alertTitle: 'Error',
    onClose: () => {
      setStart(form.fields);
      showAlert('Saved', 'Opportunity updated.');
    },
  });

  const router = useRouter();
  // Shared by the three hooks below: the opportunity's title and a function that opens its page.
  const common = { title, open: () => router.push(`/opportunities/${id}`) };
  // Each of the three hooks has its own `place` containing the opportunity's id, so a task and a
  // note of the same opportunity are kept apart.
  const task = useNewEntry({
    ...common,
    place: `task on opportunity ${id}`,
    empty: '',
    inWords: String,
    failure: 'Failed to add task',
    // The tab asks for a name only, so the other values are fixed here: " Paint " is sent as the
    // name "Paint" with priority Medium and status Pending.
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
    place: `note on opportunity ${id}`,
    empty: '',
    inWords: String,
    failure: 'Failed to add note',
    add: (text: string) => createNote(id, text.trim()),
  });
  const appointment = useNewEntry({
    ...common,
    place: `appointment on opportunity ${id}`,
    empty: NO_APPOINTMENT,
    inWords: ({ title: text }) => text,
    failure: 'Could not add appointment. Use date format YYYY-MM-DD HH:MM.',
    // `start` is renamed because the draft's starting values already use that name, and it is sent
    // as `start_at`. It is passed on as typed, apart from outer spaces; no date is parsed here.
    add: ({ title: text, start: time }) =>
      createAppointment(id, { title: text.trim(), start_at: time.trim() }),
  });

  return (
    <>
      <RecordTabs
        head={<QuickActions opportunity={opportunity} />}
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
          // Pulling reloads the opportunity and the lists, while `refreshing` follows the
          // opportunity's query alone.
          onRefresh: () => {
            refetch();
            lists.refetch();
          },
        }}
      >
        {tab === 'details' && (
          <>
            <OpportunityPeople opportunity={opportunity} title={title} />
            <SavingContext value={form.saving}>
              <OpportunityFields
                opportunity={opportunity}
                title={title}
                pipelines={pipelines}
                form={form}
              />
            </SavingContext>
            <Card title="Business">
              <FieldRow label="Workstation" value={opportunity.workstation?.company_name} />
              <FieldRow label="Created" value={formatDate(opportunity.created_at) || null} />
            </Card>
            <StageHistory opportunityId={id} />
          </>
        )}
        {tab === 'appointment' && <AppointmentTab query={appointments} entry={appointment} />}
        {tab === 'tasks' && <TasksTab opportunityId={id} query={tasks} entry={task} />}
        {tab === 'notes' && <NotesTab opportunityId={id} query={notes} entry={note} />}
        {tab === 'payments' && <PaymentsTab query={financials} />}
      </RecordTabs>
      {tab === 'details' && <Footer opportunityId={id} title={title} form={form} />}
    </>
  );
}

type FooterProps = { opportunityId: number; title: string; form: OpportunityForm };

/**
 * Receives the form from the parent, so Save acts on the same draft that the fields edit. Save
 * stays disabled until `form.changed` is set.
 */
function Footer({ opportunityId, title, form }: FooterProps) {
  const { bottom } = useSafeAreaInsets();
  const goBack = useGoBackFromHere('/opportunities');
  const deletion = useJobs(`deletion of opportunity ${opportunityId}`, title);

  // `goBack` is inside the job, after the awaited request: if the request fails, that line is not
  // reached and the user stays on the page. The texts in `ask` are for the question put to the
  // user about this destructive step.
  const remove = () => {
    const send = async () => {
      await deleteOpportunity(opportunityId);
      // Leave the deleted opportunity before the refetch, which would show "not found".
      goBack();
    };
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
  // The footer clears the device's bottom inset where that exceeds the normal padding; an inset of
  // 0 leaves `spacing.md`.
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
