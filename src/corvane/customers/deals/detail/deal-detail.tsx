import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { askToConfirm, showAlert } from '@/core/device/dialogs';
import { useOneAtATime } from '@/core/ui/use-one-at-a-time';
import {
  createAppointment,
  createNote,
  createTask,
  deleteOpportunity,
  patchOpportunity,
} from '@/corvane/customers/deals/api';
import { formatDate } from '@/corvane/kit/format/dates';
import { useGoBackFromHere } from '@/corvane/kit/navigation/use-go-back';
import { colors, spacing } from '@/corvane/kit/theme/tokens';
import { Button } from '@/corvane/kit/ui/button';
import { Card, FieldRow } from '@/corvane/kit/ui/card';
import { RecordTabs } from '@/corvane/kit/ui/record-tabs';
import type { Opportunity, Pipeline } from '@/corvane/records/deals/deal';

import { DealFields } from './deal-fields';
import { bodyOf } from './deal-form';
import { DealPeople } from './deal-people';
import { AppointmentTab, NotesTab, TasksTab } from './list-tabs';
import { PaymentsTab } from './payments-tab';
import { QuickActions } from './quick-actions';
import { StageHistory } from './stage-history';
import { useDealForm } from './use-deal-form';
import { useDealLists, type DealTab } from './use-deal-lists';
import { useNewEntry } from './use-new-entry';
import { useWinEstimate } from './win-probability';

type Props = {
  deal: Opportunity;
  pipelines: Pipeline[];
  refreshing: boolean;
  refetch: () => void;
};

const NO_APPOINTMENT = { title: '', start: '' };

const withCount = (label: string, rows: unknown[] | null) =>
  rows?.length ? `${label} (${rows.length})` : label;

export function DealDetail({ deal, pipelines, refreshing, refetch }: Props) {
  const { id } = deal;
  const [tab, setTab] = useState<DealTab>('details');
  const lists = useDealLists(id, tab);
  const { appointments, tasks, notes, financials } = lists;
  const edited = useDealForm(deal);
  const estimate = useWinEstimate(id, edited.change, refetch);

  const task = useNewEntry({
    place: `task on deal ${id}`,
    empty: '',
    failure: 'Failed to add task',
    add: async (text: string) => {
      const name = text.trim();
      await createTask(id, { name, description: '', priority: 'Medium', status: 'Pending' });
      tasks.refetch();
    },
  });
  const note = useNewEntry({
    place: `note on deal ${id}`,
    empty: '',
    failure: 'Failed to add note',
    add: async (text: string) => {
      await createNote(id, text.trim());
      notes.refetch();
    },
  });
  const appointment = useNewEntry({
    place: `appointment on deal ${id}`,
    empty: NO_APPOINTMENT,
    failure: 'Could not add appointment. Use date format YYYY-MM-DD HH:MM.',
    add: async ({ title, start }) => {
      await createAppointment(id, { title: title.trim(), start_at: start.trim() });
      appointments.refetch();
    },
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
          onRefresh: () => {
            refetch();
            lists.refetch();
          },
        }}
      >
        {tab === 'details' && (
          <>
            <DealPeople
              deal={deal}
              onLinked={refetch}
              onSwitched={(person_id) => {
                edited.follow({ person_id });
                refetch();
              }}
            />
            <DealFields deal={deal} pipelines={pipelines} edited={edited} estimate={estimate} />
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
      {tab === 'details' && (
        <Footer
          dealId={id}
          dirty={edited.dirty}
          onSave={async () => {
            await edited.save((form) => patchOpportunity(id, bodyOf(form, pipelines)));
            refetch();
          }}
        />
      )}
    </>
  );
}

type FooterProps = { dealId: number; dirty: boolean; onSave: () => Promise<void> };

/** One can go on typing while the deal is being saved: only the buttons rest. */
function Footer({ dealId, dirty, onSave }: FooterProps) {
  const { bottom } = useSafeAreaInsets();
  const { busy, run } = useOneAtATime();
  const goBack = useGoBackFromHere('/opportunities');

  const save = () =>
    run(async () => {
      try {
        await onSave();
      } catch {
        return showAlert('Error', 'Failed to save changes.');
      }
      showAlert('Saved', 'Opportunity updated.');
    });
  const remove = async () => {
    const sure = await askToConfirm({
      title: 'Delete opportunity',
      message: 'This cannot be undone. Continue?',
      action: 'Delete',
      cancel: 'Cancel',
      destructive: true,
    });
    if (!sure) return;
    try {
      await deleteOpportunity(dealId);
    } catch {
      return showAlert('Error', 'Failed to delete opportunity.');
    }
    goBack();
  };
  return (
    <View style={[styles.footer, { paddingBottom: Math.max(spacing.md, bottom) }]}>
      <Button title="Delete" icon="trash-outline" kind="danger" onPress={remove} />
      <Button
        title="Save changes"
        busy={busy}
        disabled={!dirty}
        style={styles.save}
        onPress={save}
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
