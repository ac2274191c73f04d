import { useEffect, useEffectEvent } from 'react';

import { personIdOf } from '@/core/session/person';
import { useActiveWorkstation } from '@/core/spaces/active-workstation';
import { nearestRoute } from '@/corvane/kit/navigation/nearest-route';
import { openInSpace, useDestination } from '@/corvane/kit/navigation/open-in-space';
import {
  businessRoute,
  useIsFocused,
  usePathname,
  useRouter,
  type Href,
} from '@/corvane/kit/navigation/router';
import { useAuth } from '@/corvane/kit/session/use-auth';
import { registerPushToken } from '@/corvane/live/push/business-push';

/**
 * Registers the phone for the firm's push notifications while the business area is open, and opens
 * the screen of a tapped notification. `screens` are the names of the area's screens.
 */
export function PushNotifications({ screens }: { screens: readonly string[] }) {
  const router = useRouter();
  const pathname = usePathname();
  const person = personIdOf(useAuth().user);
  const workstation = useActiveWorkstation();
  const inFront = useIsFocused();
  const destination = useDestination();

  useEffect(() => void registerPushToken(person), [person]);

  // If the screen is already open, it isn't opened a second time on top of itself.
  const open = useEffectEvent((route: Href) => {
    const isOpen = pathname === decodeURIComponent(String(businessRoute(route)).split('?')[0]!);
    router[isOpen ? 'navigate' : 'push'](route);
  });
  useEffect(() => {
    if (!inFront || destination?.space !== workstation) return;
    openInSpace(null);
    open(nearestRoute(destination.route, screens) ?? '/notifications');
  }, [destination, workstation, inFront, screens]);
  return null;
}
