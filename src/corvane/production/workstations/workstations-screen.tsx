/*
 * Lists all workstations, each row opening its detail screen. Loading, empty and error states come
 * from the query through `rowsOfQuery`.
 */
import { rowsOfQuery } from '@/corvane/kit/data/row-source';
import { useFetched } from '@/corvane/kit/data/use-fetched';
import { joined } from '@/corvane/kit/format/words';
import { useRouter } from '@/corvane/kit/navigation/router';
import { ListItem } from '@/corvane/kit/ui/list-item';
import { RowList } from '@/corvane/kit/ui/row-list';
import { Screen } from '@/corvane/kit/ui/screen';
import { ScreenHeader } from '@/corvane/kit/ui/screen-header';

import { fetchWorkstations } from './api';
import { wsName } from './workstation-record';

/** The firm's stores and factories. */
export function WorkstationsScreen() {
  const router = useRouter();
  // This is the key that `useRereadWorkstations` invalidates, so the list is read again after a
  // change reported there.
  const places = useFetched(['workstations'], fetchWorkstations, 'Could not load workstations.');
  // The subtitle joins type and state, such as "store · AZ". If the joined text is empty, `||`
  // puts a dash in its place.
  return (
    <Screen>
      <ScreenHeader title="Workstations" fallbackHref="/settings" />
      <RowList
        list={rowsOfQuery(places)}
        loading="Loading workstations…"
        empty="No workstations found"
        emptyIcon="business-outline"
        renderRow={(place) => (
          <ListItem
            icon="business-outline"
            title={wsName(place)}
            subtitle={joined([place.workstation_type, place.state], ' · ') || '—'}
            onPress={() => router.push(`/workstations/${place.id}`)}
          />
        )}
      />
    </Screen>
  );
}
