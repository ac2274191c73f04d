import { useEffect, useEffectEvent } from 'react';

import { useInFront } from '@/core/navigation/use-in-front';
import { useAuth } from '@/core/session/auth-provider';

import type { PickedFile } from './files';
import { claimCamera } from './pictures';

/**
 * For screens that open the camera, meanwhile Android may end the app: what the same person took in this
 * `place`, such as `post`, is handed over when they are back there.
 */
export function useLostPicture(place: string, receive: (picture: PickedFile) => unknown): void {
  const { user } = useAuth();
  const inFront = useInFront();
  const hand = useEffectEvent(receive);
  const cameraUser = `${user?.id} ${place}`;
  useEffect(() => {
    if (!inFront) return;
    claimCamera(cameraUser).then(
      (picture) => picture && hand(picture),
      () => undefined,
    );
  }, [cameraUser, inFront]);
}
