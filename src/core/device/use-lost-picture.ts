import { useEffect, useEffectEvent } from 'react';

import { useInFront } from '@/core/navigation/use-in-front';
import { useAuth } from '@/core/session/auth-provider';

import type { PickedFile } from './files';
import { claimCamera } from './pictures';

/**
 * For screens that open the camera, meanwhile Android may end the app: what the same person took in this
 * `place`, such as `post`, is handed over when they are back there, once they say yes where they are asked.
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
