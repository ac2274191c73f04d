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
 * The gate of the firm's half. Behind it stands one area for each user in each workstation, so
 * that a change of either takes everything of the former down.
 */
export function BusinessLayout() {
  const { user, token } = useAuth();
  const { workstation, resting } = useAreaWorkstation();
  const { data: spaces, isLoading } = useSpaces();

  // Without a session the way leads to the sign-in screen, and this gate sends nobody elsewhere.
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

/** Back to the feed below, if there is one, so that going back from it doesn't lead to another. */
function BackToTheFeed() {
  useFocusEffect(() => router.dismissTo('/'));
  return null;
}
