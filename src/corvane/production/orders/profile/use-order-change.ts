import { errorMessage, mayBeDone } from '@/core/api/errors';
import { showAlert } from '@/core/device/dialogs';
import { useOneAtATime } from '@/core/ui/use-one-at-a-time';
import { failureWords } from '@/corvane/kit/data/failure-words';

/**
 * Sends one change of an order at a time. What the order is then shows once it was read again, also
 * after an answer that got lost.
 */
export function useOrderChange(notDone: string, refetch: () => void) {
  const { busy, run } = useOneAtATime();
  const change = (send: () => Promise<unknown>, onDone?: () => void) =>
    run(async () => {
      try {
        await send();
      } catch (failure) {
        const why = errorMessage(failure, 'Something went wrong. Please try again.');
        showAlert(notDone, failureWords(failure, why));
        if (mayBeDone(failure)) refetch();
        return;
      }
      onDone?.();
      refetch();
    });
  return { busy, change };
}
