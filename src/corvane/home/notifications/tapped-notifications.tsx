import { useEffect, useEffectEvent } from 'react';
import { AppState } from 'react-native';

import { isRecord } from '@/core/api/answers';
import { askToConfirm } from '@/core/device/dialogs';
import { isForStaff } from '@/core/notifications/addressee';
import { usePreferencias } from '@/core/preferences/use-preferences';
import { getWorkstationId, setWorkstationId } from '@/core/spaces/active-workstation';
import { verTallerPropio } from '@/core/spaces/own-workshop';
import { lastSpace } from '@/core/spaces/switch-space';
import { readSpaces } from '@/core/spaces/use-spaces';
import { esComunidad } from '@/core/spaces/workstation';
import { useOneAtATime } from '@/core/ui/use-one-at-a-time';
import {
  openInSpace,
  useDestination,
  type Destination,
} from '@/corvane/kit/navigation/open-in-space';
import { router, useSegments } from '@/corvane/kit/navigation/router';
import { useAuth } from '@/corvane/kit/session/use-auth';
import { hasUnseenCall } from '@/corvane/live/phone/native-calls';
import { endCallsWithSession } from '@/corvane/live/phone/ringing-line';
import { addNotificationListeners } from '@/corvane/live/push/business-push';

import { routeForNotification } from './notification-route';

type Data = Record<string, unknown>;

/**
 * Handles taps on the firm's push notifications anywhere in the app. Enters the space (workstation)
 * of the notification, or of any other `openInSpace` destination; the business area then opens the
 * route. Renders nothing.
 */
export function TappedNotifications() {
  const { token, user, isLoading } = useAuth();
  const active = !!token && !isLoading;
  const place = useSegments()[0] as string | undefined;
  const inArea = place === 'business';

  // Translated, because the members' half is usually open when this dialog shows.
  const { t } = usePreferencias();
  const failure = {
    title: t('No se pudo abrir', 'Could not open the notification'),
    message: t('Revisa tu conexión.', 'Check your connection and try again.'),
    action: t('Reintentar', 'Try again'),
    cancel: t('Cancelar', 'Cancel'),
  };

  const here = () => (inArea ? getWorkstationId() : null);

  // Only enters the destination's space (workstation): the business area then opens the route.
  const destination = useDestination();
  const enter = useEffectEvent(async ({ space }: Destination) => {
    if (space === here()) return;
    // A business area may be open under other screens. Clearing the workstation suspends it, so
    // that there are never two at once. An error can be ignored: it only concerns the stored
    // workstation id, which is never read.
    if (!inArea) await setWorkstationId(null).catch(() => undefined);
    router.push({ pathname: '/negocio/[id]', params: { id: space } });
  });
  useEffect(() => {
    if (destination) void enter(destination);
  }, [destination]);

  const open = useEffectEvent(async (data: Data, title: string | null) => {
    const route = routeOf(data, title);
    const named = Number(data.workstation_id) || here();
    if (named && named === here()) return openInSpace({ space: named, route });
    let spaces = await firmSpaces();
    while (!spaces) {
      if (!(await askToConfirm(failure))) return;
      spaces = await firmSpaces();
    }
    const wanted = [named, await lastSpace(user?.id).catch(() => null), spaces[0]];
    const space = wanted.find((id) => id && spaces.includes(id));
    if (space) openInSpace({ space, route });
    else router.push('/notificaciones');
  });

  useEffect(() => {
    if (!active) return;
    return addNotificationListeners((data, title) => {
      if (isForStaff(data)) void open(data, title);
    });
  }, [active]);

  useEffect(endCallsWithSession, []);

  // An incoming call can open the app. Only the business area shows calls, so it has to be opened.
  const { run } = useOneAtATime();
  const showCall = useEffectEvent(() => {
    if (!inArea && !destination && hasUnseenCall()) void run(() => open({ type: 'call' }, null));
  });
  useEffect(() => {
    if (!active) return;
    showCall();
    const listener = AppState.addEventListener('change', (state) => {
      if (state === 'active') showCall();
    });
    return () => listener.remove();
  }, [active]);

  // Discards the destination if the user navigates elsewhere before reaching it.
  useEffect(() => {
    if (place && place !== 'business' && place !== 'negocio') openInSpace(null);
  }, [place]);
  return null;
}

/**
 * The route that a tapped notification opens; the list of notifications if it has none of its own.
 * For a chat, the notification's title is used as `sender_name`.
 */
function routeOf(data: Data, sender_name: string | null): string {
  const notification = { ...data, id: 0, metadata: isRecord(data.metadata) ? data.metadata : null };
  return (
    routeForNotification({ ...notification, data: { sender_name, ...data } }) ?? '/notifications'
  );
}

/**
 * Ids of the user's spaces (workstations) at the firm, without the community and their own
 * workshop. Null if they can't be loaded.
 */
async function firmSpaces(): Promise<number[] | null> {
  const [spaces, workshop] = await Promise.all([
    readSpaces().catch(() => null),
    verTallerPropio().catch(() => null),
  ]);
  return (
    spaces
      ?.filter((space) => !esComunidad(space) && space.id !== workshop?.workstation_id)
      .map(({ id }) => id) ?? null
  );
}
