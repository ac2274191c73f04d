import { api } from '@/core/api/client';
import { serverMessage } from '@/core/api/errors';
import { showAlert } from '@/core/device/dialogs';
import { getWorkstationId } from '@/core/spaces/active-workstation';

export const FOLLOW_UP = 'Follow-up needed';

/** How a call may have gone, in the order offered. */
export const CALL_OUTCOMES = [
  FOLLOW_UP,
  'Completed',
  'Left voicemail',
  'No answer',
  'Wrong number',
  'Not interested',
] as const;

export type CallOutcome = (typeof CALL_OUTCOMES)[number];

function taskOf(who: string, outcome: CallOutcome, note: string) {
  const name = who || 'contact';
  const followUp = outcome === FOLLOW_UP;
  return {
    name: followUp ? `Follow up: ${name}` : `Call (${outcome}): ${name}`,
    description: [`Call with ${name}`, `Outcome: ${outcome}`, note].filter(Boolean).join('\n'),
    priority: followUp ? 'High' : 'Medium',
    status: 'Pending',
    workstation_id: getWorkstationId(),
    assigned_user_ids: [],
  };
}

/**
 * Turns the outcome of a call into a task and returns at once. When the task can't be saved, the
 * note would be gone with the sheet it was typed in: the user is told, and can send it again.
 */
export function saveCallDisposition(who: string, outcome: CallOutcome, note: string): void {
  const task = taskOf(who, outcome, note);
  const save = () =>
    api.post('admin/task', task).catch((failure: unknown) => {
      const reason = serverMessage(failure) ?? 'Check your connection and try again.';
      showAlert('Task not saved', `${reason}\n\n${task.name}${note && `\n“${note}”`}`, [
        { text: 'Discard', style: 'destructive' },
        { text: 'Try again', onPress: () => void save() },
      ]);
    });
  void save();
}
