/*
 * Puts editing and deleting a task behind one button. A single state says whether the sheet or the
 * form is open, so the two can't be open together and Edit moves from one to the other in one
 * step. Deletion, including its question, is left to the caller.
 */
import { useState } from 'react';

import { ActionRow } from '@/corvane/kit/ui/action-row';
import { ActionSheet } from '@/corvane/kit/ui/action-sheet';
import { IconButton } from '@/corvane/kit/ui/icon-button';
import type { Task } from '@/corvane/records/tasks/task';
import { TaskFormModal } from '@/corvane/records/tasks/task-form-modal';

type Props = {
  task: Task;
  /** Disables the menu while an action on the task is in flight. */
  rests: boolean;
  onDelete: () => void;
};

/** The menu to edit or delete a task. */
export function TaskMenu({ task, rests, onDelete }: Props) {
  const [open, setOpen] = useState<'menu' | 'form' | null>(null);
  const close = () => setOpen(null);
  return (
    <>
      <IconButton
        atEdge
        icon="ellipsis-horizontal"
        label="Task actions"
        disabled={rests}
        onPress={() => setOpen('menu')}
      />
      <ActionSheet visible={open === 'menu'} onClose={close}>
        <ActionRow icon="create-outline" label="Edit" onPress={() => setOpen('form')} />
        <ActionRow
          icon="trash-outline"
          label="Delete"
          tone="danger"
          onPress={() => {
            // Unlike Edit, this choice doesn't replace the sheet with something else, so it has to
            // close the sheet itself.
            close();
            onDelete();
          }}
        />
      </ActionSheet>
      <TaskFormModal visible={open === 'form'} task={task} onClose={close} />
    </>
  );
}
