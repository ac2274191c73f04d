import { useEffect } from 'react';

import { personIdOf } from '@/core/session/person';
import { useActiveWorkstation } from '@/core/spaces/active-workstation';
import { nearestRoute } from '@/corvane/navigation/nearest-route';
import { useIsFocused, useRouter } from '@/corvane/navigation/router';
import { registerPushToken } from '@/corvane/push/business-push';
import { useAuth } from '@/corvane/session/use-auth';

import { leaveNotice, useNoticeToOpen } from './notice-to-open';

/**
 * While the area is open, its staff get the firm's notices on this phone, and see what a tapped one
 * is about. `screens` are the names of the area's screens.
 */
export function PushNotices({ screens }: { screens: readonly string[] }) {
  const router = useRouter();
  const person = personIdOf(useAuth().user);
  const workstation = useActiveWorkstation();
  const inFront = useIsFocused();
  const notice = useNoticeToOpen();

  useEffect(() => void registerPushToken(person), [person]);

  useEffect(() => {
    if (!inFront || notice?.space !== workstation) return;
    leaveNotice(null);
    router.push(nearestRoute(notice.route, screens) ?? '/notifications');
  }, [notice, workstation, inFront, screens, router]);
  return null;
}
