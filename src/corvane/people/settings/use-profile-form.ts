import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useEffectEvent } from 'react';

import { everyFieldError, httpStatus } from '@/core/api/errors';
import { getToken } from '@/core/api/storage';
import { showAlert } from '@/core/device/dialogs';
import { useDraft } from '@/core/session/use-draft';
import { useOneAtATime } from '@/core/ui/use-one-at-a-time';
import { useFetched } from '@/corvane/kit/data/use-fetched';

import { fetchMyProfile, updateMyProfile, type ProfileChanges, type ProfileField } from './api';
import { needed } from './needed';
import { stillUnsaved } from './profile-fields';

const KEY = ['own profile'];
const UNCHANGED: ProfileChanges = {};

export const useOwnProfile = () =>
  useFetched(KEY, () => needed(fetchMyProfile()), 'Could not load profile.');

/**
 * What was changed in the own profile. One can go on typing while it is being saved: only what was sent
 * is cleared. Going back gives up what isn't saved; the end of the session doesn't.
 */
export function useProfileForm() {
  const client = useQueryClient();
  const { draft: changes, setDraft, clear, isShown } = useDraft('own profile', UNCHANGED);
  const { busy: saving, run } = useOneAtATime();

  const send = async () => {
    try {
      const saved = await needed(updateMyProfile(changes));
      // A read that left before would bring the old profile back.
      await client.cancelQueries({ queryKey: KEY });
      client.setQueryData(KEY, saved);
      setDraft((now) => stillUnsaved(now, changes));
      showAlert('Saved', 'Profile saved.');
    } catch (failure) {
      // Who has to sign in again finds it all as it was.
      if (httpStatus(failure) === 401) return;
      const reasons = [(failure as Error).message, everyFieldError(failure)].filter(Boolean);
      if (!isShown()) reasons.push('What you changed is still there: open “My Profile” again.');
      showAlert('Error', reasons.join('\n\n') || 'Could not save profile.');
    }
  };

  const giveUp = useEffectEvent(async () => {
    if (!saving && (await getToken())) clear();
  });
  useEffect(() => () => void giveUp(), []);

  return {
    changes,
    changed: Object.keys(changes).length > 0,
    saving,
    change: (name: ProfileField, typed: string) => setDraft((now) => ({ ...now, [name]: typed })),
    save: () => void run(send),
  };
}
