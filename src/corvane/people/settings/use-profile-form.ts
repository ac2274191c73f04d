/*
 * Keeps the profile form in two layers: `stored` for the values taken as saved, and `changes` for
 * what was typed since. The form shows the second laid over the first, and `save` sends just the
 * changes. After a successful save they move into `stored` and leave the draft.
 */
import { carryOut } from '@/core/api/carry-out';
import { everyFieldError } from '@/core/api/errors';
import { isSame } from '@/core/api/same-record';
import { showAlert } from '@/core/device/dialogs';
import { useDraft } from '@/core/session/use-draft';
import { useForgetOnLeave } from '@/core/session/use-forget-on-leave';
import { useAhead } from '@/corvane/kit/data/use-ahead';
import { useJobs } from '@/corvane/kit/data/use-jobs';
import { joined } from '@/corvane/kit/format/words';

import {
  MY_PROFILE,
  myProfileIn,
  updateMyProfile,
  type MyProfile,
  type ProfileChanges,
  type ProfileField,
} from './api';
import { needed } from './needed';
import { stillUnsaved, storedTexts } from './profile-fields';

/**
 * Defined outside the hook, so each render passes the same object to `useDraft`.
 */
const UNCHANGED: ProfileChanges = {};

/**
 * The draft of the user's own profile. Typing can go on during a save: only what was sent is
 * cleared. Going back discards unsaved changes; the end of the session keeps them.
 */
export function useProfileForm(profile: MyProfile) {
  const [stored, setStored] = useAhead(storedTexts(profile));
  const { draft: changes, setDraft, clear } = useDraft('staff profile', UNCHANGED);
  const { busy: saving, run } = useJobs('own profile', 'My Profile');

  const send = async () => {
    await carryOut(
      MY_PROFILE,
      () => needed(updateMyProfile(changes)),
      (body) => {
        const now = myProfileIn(body);
        // A profile that can't be read counts as not saved.
        return !!now && isSame(storedTexts(now), changes);
      },
    );
    // `changes` is still the value from the render that started the save, so it is exactly what
    // was sent. Without this step the fields would fall back to their old texts once the draft is
    // cleared.
    setStored({ ...stored, ...changes });
    setDraft((now) => stillUnsaved(now, changes));
    showAlert('Saved', 'Profile saved.');
  };

  useForgetOnLeave(() => {
    // During a save the draft is kept, since the save may yet fail.
    if (!saving) clear();
  });

  return {
    texts: { ...stored, ...changes },
    changed: Object.keys(changes).length > 0,
    saving,
    change: (name: ProfileField, typed: string) => setDraft((now) => ({ ...now, [name]: typed })),
    save: () => void run('save', send, 'Error', { whyNot }),
  };
}

/**
 * Puts the general message and the errors of single fields into one text, with a blank line
 * between them. The fixed sentence is used if both are empty.
 */
const whyNot = (failure: unknown) =>
  joined([(failure as Error).message, everyFieldError(failure)], '\n\n') ||
  'Could not save profile.';
