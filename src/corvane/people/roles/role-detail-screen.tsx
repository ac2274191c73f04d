/*
 * Shows one role, chosen by the id in the route, and passes the loaded role to the permission
 * matrix. The outer component settles the id first, so the inner one can call its fetching hook
 * with a number.
 */
import { useRouteId } from '@/core/navigation/route-params';
import { NotFound } from '@/corvane/kit/ui/not-found';
import { RecordView } from '@/corvane/kit/ui/record-view';
import { Screen } from '@/corvane/kit/ui/screen';
import { ScreenHeader } from '@/corvane/kit/ui/screen-header';

import { PermissionMatrix } from './permission-matrix';
import { useRole } from './use-roles';

export function RoleDetailScreen() {
  const id = useRouteId();
  if (!id) return <NotFound title="Role" message="Role not found." fallbackHref="/roles" />;
  // The key remounts the detail when the id changes, so no component state carries over from one
  // role to the next.
  return <RoleDetail key={id} id={id} />;
}

function RoleDetail({ id }: { id: number }) {
  const role = useRole(id);
  return (
    <Screen>
      <ScreenHeader title={role.data?.name || 'Role'} fallbackHref="/roles" />
      <RecordView query={role} loading="Loading role…" missing="Role not found.">
        {(loaded) => <PermissionMatrix role={loaded} />}
      </RecordView>
    </Screen>
  );
}
