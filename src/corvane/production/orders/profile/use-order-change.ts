/*
 * Sends a change through useOneAtATime and turns a failure into an alert that carries notDone, so
 * callers of change needn't catch errors of send.
 */
import { errorMessage } from '@/core/api/errors';
import { showAlert } from '@/core/device/dialogs';
import { useOneAtATime } from '@/core/ui/use-one-at-a-time';
import { failureWords } from '@/corvane/kit/data/failure-words';

/** Sends one change of an order at a time. */
export function useOrderChange(notDone: string) {
  const { busy, run } = useOneAtATime();
  const change = (send: () => Promise<unknown>, onDone?: () => void) =>
    run(async () => {
      try {
        await send();
      } catch (failure) {
        const why = errorMessage(failure, 'Something went wrong. Please try again.');
        return showAlert(notDone, failureWords(failure, why));
      }
      // Reached only after send has succeeded. It stands outside the try, so an error in onDone
      // isn't reported as a failed change.
      onDone?.();
    });
  return { busy, change };
}
