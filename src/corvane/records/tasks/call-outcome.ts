import { errorMessage } from '@/core/api/errors';
import { Decided } from '@/core/api/make-once';
import { showAlert } from '@/core/device/dialogs';
import { getWorkstationId, inThisSpace } from '@/core/spaces/active-workstation';
import { joined } from '@/corvane/kit/format/words';
import { FOLLOW_UP, type CallOutcome } from '@/corvane/live/phone/outcomes';

import { createTask } from './api';

function taskOf(who: string, outcome: CallOutcome, note: string) {
  const name = who || 'contact';
  const followUp = outcome === FOLLOW_UP;
  return {
    name: followUp ? `Follow up: ${name}` : `Call (${outcome}): ${name}`,
    description: joined([`Call with ${name}`, `Outcome: ${outcome}`, note], '\n'),
    priority: followUp ? 'High' : 'Medium',
    status: 'Pending',
    workstation_id: getWorkstationId(),
    assigned_user_ids: [],
  };
}

/**
 * Creates a task from the outcome of a call. If that fails, the user can try again or discard the task.
 * Resolves to true if it was saved or discarded, else to false, as when the session expires.
 */
export async function saveCallDisposition(
  who: string,
  outcome: CallOutcome,
  note: string,
): Promise<boolean> {
  const task = taskOf(who, outcome, note);
  const create = inThisSpace(createTask);
  for (;;) {
    try {
      await create(task);
      return true;
    } catch (failure) {
      // The user was already asked whether the task is a duplicate, so there is no error to show.
      if (failure instanceof Decided) return failure.isStored;
      const reason = errorMessage(failure, 'Check your connection and try again.');
      const text = `${reason}\n\n${task.name}${note && `\n“${note}”`}`;
      const again = await new Promise<boolean | null>((decide) =>
        showAlert(
          'Task not saved',
          text,
          [
            { text: 'Discard', style: 'destructive', onPress: () => decide(false) },
            { text: 'Try again', onPress: () => decide(true) },
          ],
          () => decide(null),
        ),
      );
      if (!again) return again === false;
    }
  }
}
