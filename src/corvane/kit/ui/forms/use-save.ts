import { serverMessage } from '@/core/api/errors';
import { showAlert } from '@/core/device/dialogs';
import { useOneAtATime } from '@/core/ui/use-one-at-a-time';

export type SaveProps = {
  /** Sends what was written. Until its promise settles, the fields take no input. */
  onSave: () => Promise<unknown>;
  saveLabel?: string;
  /** While something that can't be left out is missing. */
  disabled?: boolean;
  /** Shown when `onSave` fails. What the server says about it takes the place of the message. */
  failure?: { title: string; message: string };
};

const FAILURE = { title: 'Could not save', message: 'Your changes were not saved. Try again.' };

/** Sends a form once at a time, and tells when that failed. */
export function useSave({ onSave, failure = FAILURE }: SaveProps) {
  const { busy: saving, run } = useOneAtATime();
  const save = () =>
    run(() =>
      onSave().catch((error) => showAlert(failure.title, serverMessage(error) ?? failure.message)),
    );
  return { saving, save };
}
