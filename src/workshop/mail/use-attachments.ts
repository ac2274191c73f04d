import { useEffect, useState } from 'react';

import { useOneAtATime } from '@/core/ui/use-one-at-a-time';

import { openAttachment } from './attachments';
import { tellFailure } from './tell-failure';
import type { AdjuntoCorreo } from './types';

/** Opens what came with a message. Leaving the message ends the wait for it. */
export function useAttachments(message: number) {
  const { busy, run } = useOneAtATime();
  const [leaving] = useState(() => new AbortController());
  useEffect(() => () => leaving.abort(), [leaving]);

  const open = (attachment: AdjuntoCorreo) =>
    run(async () => {
      try {
        await openAttachment(message, attachment, leaving.signal);
      } catch (failure) {
        if (!leaving.signal.aborted) tellFailure(failure);
      }
    });
  return { fetching: busy, open };
}
