import { useEffect, useEffectEvent } from 'react';

import { useInFront } from '@/core/navigation/use-in-front';
import { useAuth } from '@/core/session/auth-provider';

import type { PickedFile } from './files';
import { claimCamera } from './pictures';

/**
 * Recovers a photo if Android destroyed the app's activity while the camera was open. Passes the
 * photo to `receive` once the same user is back at `place`, such as `post`, and `ask` resolves to
 * true.
 */
export function useLostPicture(
  place: string,
  receive: (picture: PickedFile) => unknown,
  ask = async () => true,
): void {
  const { user } = useAuth();
  const inFront = useInFront();
  const hand = useEffectEvent(receive);
  const isWanted = useEffectEvent(ask);
  const cameraUser = `${user?.id} ${place}`;
  useEffect(() => {
    const claim = async () => {
      const picture = await claimCamera(cameraUser);
      if (picture && (await isWanted())) hand(picture);
    };
    if (inFront) claim().catch(() => undefined);
  }, [cameraUser, inFront]);
}
