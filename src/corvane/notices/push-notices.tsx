import { useEffect, useEffectEvent } from 'react';

import { personIdOf } from '@/core/session/person';
import { nearestRoute } from '@/corvane/navigation/nearest-route';
import { useRouter } from '@/corvane/navigation/router';
import { addNotificationListeners, registerPushToken } from '@/corvane/push/business-push';
import type { BusinessPushData } from '@/corvane/push/quick-reply';
import { useAuth } from '@/corvane/session/use-auth';

import { routeForNotification } from './notification-route';

/**
 * Brings the phone's notices to the staff while the area is open: a tapped message opens its
 * conversation. The app itself opens all other kinds. `screens` are the names of the area's screens.
 */
export function PushNotices({ screens }: { screens: readonly string[] }) {
  const router = useRouter();
  const person = personIdOf(useAuth().user);

  const open = useEffectEvent((data: BusinessPushData, sender_name: string | null) => {
    const { type } = data;
    if (!/sms|mms|chat/.test(String(type))) return;
    const text = routeForNotification({ id: 0, type, data: { sender_name, ...data } });
    const route = text && nearestRoute(text, screens);
    if (route) router.push(route);
  });

  useEffect(() => addNotificationListeners((data, title) => open(data, title)), []);
  useEffect(() => void registerPushToken(person), [person]);
  return null;
}
