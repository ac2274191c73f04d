/*
 * Looks up the active workstation among the firm's stores and shows the leads of its state.
 * Without a state, it shows an error, a loading text or a hint instead.
 */
import { useActiveWorkstation } from '@/core/spaces/active-workstation';
import { listOf } from '@/corvane/kit/data/list-of';
import { useQuery } from '@/corvane/kit/data/use-query';
import { Header } from '@/corvane/kit/ui/header';
import { Screen } from '@/corvane/kit/ui/screen';
import { Empty, ErrorView } from '@/corvane/kit/ui/state-views';

import { ProspectingLeads } from './prospecting-leads';

type Store = { id: number; state?: string | null };

export function ProspectingScreen() {
  return (
    <Screen>
      <Header title="Prospecting" />
      <LeadsOfStore />
    </Screen>
  );
}

/** The leads in the US state where the selected store of the firm is located. */
function LeadsOfStore() {
  const workstation = useActiveWorkstation();
  const stores = useQuery(
    'admin/workstations/active',
    { type: 'store', with_state: 1 },
    listOf<Store>,
  );
  // Undefined while the stores load, and also if the active workstation isn't one of them.
  const state = stores.data?.find(({ id }) => id === workstation)?.state;

  if (workstation !== null && state) {
    // Another workstation or state remounts the list, which clears its city and search.
    const key = `${workstation} ${state}`;
    return <ProspectingLeads key={key} workstation={workstation} state={state} />;
  }
  // Checked after the state, so an error replaces the leads only when no state is known.
  if (stores.error !== null) {
    return <ErrorView message={stores.error} onRetry={() => stores.refetch()} />;
  }
  return (
    <Empty
      icon="business-outline"
      label={
        stores.waiting
          ? 'Loading workstations…'
          : 'This workstation has no state assigned. Assign one to start prospecting.'
      }
    />
  );
}
