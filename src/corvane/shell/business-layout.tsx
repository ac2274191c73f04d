import { useSpaces } from '@/core/spaces/use-spaces';
import { esComunidad } from '@/core/spaces/workstation';
import { FailureViewContext, Guarded } from '@/core/ui/error-boundary';
import { router, useFocusEffect } from '@/corvane/kit/navigation/router';
import { useAuth } from '@/corvane/kit/session/use-auth';

import { BusinessFailure } from './business-failure';
import { NativeBusiness } from './native-business';
import { useAreaWorkstation } from './use-area-workstation';
import { Waiting } from './waiting';

/**
 * The root of the business area. It is keyed by user and workstation, so a change of either
 * unmounts everything of the previous one.
 */
export function BusinessLayout() {
  const { user, token } = useAuth();
  const { workstation, resting } = useAreaWorkstation();
  const { data: spaces, isLoading } = useSpaces();

  // Without a session the app is already going to the sign-in screen, so don't redirect from here.
  if (!token || isLoading || resting) return <Waiting />;
  const here = spaces?.find(({ id }) => id === workstation);
  if (!here || esComunidad(here)) return <BackToTheFeed />;
  return (
    <FailureViewContext value={BusinessFailure}>
      <Guarded key={`${user?.id}:${workstation}`}>
        <NativeBusiness />
      </Guarded>
    </FailureViewContext>
  );
}

/** Returns to the feed that is already in the navigation stack, instead of opening a second one. */
function BackToTheFeed() {
  useFocusEffect(() => router.dismissTo('/'));
  return null;
}
