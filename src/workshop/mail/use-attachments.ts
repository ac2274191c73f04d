/*
 * Runs the downloads of one message's attachments one at a time and reports their failures in an
 * alert.
 */
import { useEffect, useState } from 'react';

import { showAlert } from '@/core/device/dialogs';
import { useOneAtATime } from '@/core/ui/use-one-at-a-time';

import { openAttachment } from './attachments';
import type { AdjuntoCorreo } from './types';
import { NOT_DONE, whyNot } from './why-not';
import { useMailWords } from './words';

/**
 * Opens the attachments of a message. A running download is aborted when the user leaves the
 * message.
 */
export function useAttachments(message: number) {
  const { busy, run } = useOneAtATime();
  const { t } = useMailWords();
  // Created once by the initializer, so every download shares the signal that the cleanup aborts.
  const [leaving] = useState(() => new AbortController());
  useEffect(() => () => leaving.abort(), [leaving]);

  const open = (attachment: AdjuntoCorreo) =>
    run(async () => {
      try {
        await openAttachment(message, attachment, leaving.signal);
      } catch (failure) {
        // An abort caused by leaving also ends up here, and needs no alert.
        if (!leaving.signal.aborted) showAlert(t(NOT_DONE), t(whyNot(failure)));
      }
    });
  return { fetching: busy, open };
}
