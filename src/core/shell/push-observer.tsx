/*
 * Runs two independent effects on the push module. The first runs once on mount, whatever the
 * session. The second follows notifications only while `active` holds, and its cleanup stops
 * following when the user signs out or the component unmounts.
 */
import { useRouter } from 'expo-router';
import { useEffect } from 'react';

import { tellNews } from '@/core/api/news';
import { push } from '@/core/device/push';
import { activarPush, pushDisponible } from '@/core/device/register-push';
import { isForStaff } from '@/core/notifications/addressee';
import { useAuth } from '@/core/session/auth-provider';

/** Handles the phone's notifications while a user is signed in. Renders nothing. */
export function PushObserver() {
  const { token, isLoading } = useAuth();
  const router = useRouter();
  const active = !!token && !isLoading && pushDisponible;

  useEffect(() => void push?.freeAddress().catch(() => undefined), []);

  useEffect(() => {
    if (!active || !push) return;
    const stopFollowing = push.follow({
      received: () => tellNews(true),
      answered: ({ action, data }) => {
        // Opens the notifications screen only for an answer without an action whose data isn't for
        // staff. Other answers cause no navigation here.
        if (action === null && !isForStaff(data)) router.push('/notificaciones');
      },
    });
    // Ignore all errors: the app works without notifications.
    push
      .showInFront({ badge: false })
      .then(() => activarPush(false))
      .catch(() => undefined);
    return stopFollowing;
  }, [active, router]);

  return null;
}
