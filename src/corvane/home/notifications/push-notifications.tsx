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
 * While the area is open, its staff get the firm's notifications on this phone, and see what a tapped one
 * is about. `screens` are the names of the area's screens.
 */
export function PushNotifications({ screens }: { screens: readonly string[] }) {
  const router = useRouter();
  const pathname = usePathname();
  const person = personIdOf(useAuth().user);
  const workstation = useActiveWorkstation();
  const inFront = useIsFocused();
  const destination = useDestination();

  useEffect(() => void registerPushToken(person), [person]);

  // What is open already doesn't open once more on top of itself.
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
