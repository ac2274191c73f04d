import { useEffect, useEffectEvent } from 'react';

import { isRecord } from '@/core/api/answers';
import { showAlert } from '@/core/device/dialogs';
import { isForStaff } from '@/core/notices/addressee';
import { getWorkstationId, setWorkstationId } from '@/core/spaces/active-workstation';
import { verTallerPropio } from '@/core/spaces/own-workshop';
import { lastSpace } from '@/core/spaces/switch-space';
import { readSpaces } from '@/core/spaces/use-spaces';
import { esComunidad } from '@/core/spaces/workstation';
import { router, useSegments } from '@/corvane/navigation/router';
import { addNotificationListeners } from '@/corvane/push/business-push';
import { useAuth } from '@/corvane/session/use-auth';

import { leaveNotice } from './notice-to-open';
import { routeForNotification } from './notification-route';

type Data = Record<string, unknown>;

/**
 * Hears wherever the person is, from the app's start on, which of the firm's notices were tapped on
 * the phone, and takes them to the space where the business area opens it. Draws nothing.
 */
export function TappedNotices() {
  const { token, user, isLoading } = useAuth();
  const active = !!token && !isLoading;
  const place = useSegments()[0] as string | undefined;
  const inArea = place === 'business';

  const open = useEffectEvent(async (data: Data, title: string | null) => {
    const route = routeOf(data, title);
    const here = inArea ? getWorkstationId() : null;
    const named = Number(data.workstation_id) || here;
    if (here !== null && named === here) return leaveNotice({ space: here, route });
    try {
      const spaces = await firmSpaces();
      const wanted = [named, await lastSpace(user?.id), spaces[0]];
      const space = wanted.find((id) => id && spaces.includes(id));
      if (!space) return router.push('/notificaciones');
      // An area that lies under other screens rests then, and two are never open at once.
      if (!inArea) await setWorkstationId(null);
      leaveNotice({ space, route });
      if (space !== here) router.push({ pathname: '/negocio/[id]', params: { id: space } });
    } catch {
      showAlert('Could not open the notification', 'Check your connection and try again.', [
        { text: 'Cancel', style: 'cancel' },
        { text: 'Try again', onPress: () => void open(data, title) },
      ]);
    }
  });

  useEffect(() => {
    if (!active) return;
    return addNotificationListeners((data, title) => {
      if (isForStaff(data)) void open(data, title);
    });
  }, [active]);

  // Whoever turned back on the way there no longer waits for it.
  useEffect(() => {
    if (place && place !== 'business' && place !== 'negocio') leaveNotice(null);
  }, [place]);
  return null;
}

/** What leads nowhere can be read in the list of notices. A chat's title says who writes. */
function routeOf(data: Data, sender_name: string | null): string {
  const notice = { ...data, id: 0, metadata: isRecord(data.metadata) ? data.metadata : null };
  return routeForNotification({ ...notice, data: { sender_name, ...data } }) ?? '/notifications';
}

/** The person's spaces but the community and their own workshop. */
async function firmSpaces(): Promise<number[]> {
  const [spaces, workshop] = await Promise.all([readSpaces(), verTallerPropio().catch(() => null)]);
  return spaces
    .filter((space) => !esComunidad(space) && space.id !== workshop?.workstation_id)
    .map(({ id }) => id);
}
