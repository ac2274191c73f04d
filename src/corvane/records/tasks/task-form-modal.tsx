/*
 * Shows a form in which a task is created or edited, including who is assigned to it. The fields
 * live in a draft, which starts from the given task or from a default name and the active
 * workstation. The inputs and the assignee picker only change that draft. Saving checks the name,
 * sends the draft as a request body, and on success informs the caller and closes.
 */
import { useState } from 'react';

import { recordsOf } from '@/core/api/answers';
import { getWorkstationId } from '@/core/spaces/active-workstation';
import { ChoiceField } from '@/corvane/kit/ui/forms/choice-field';
import { FieldButton } from '@/corvane/kit/ui/forms/field-button';
import { FormField } from '@/corvane/kit/ui/forms/form-field';
import { FormSheet } from '@/corvane/kit/ui/forms/form-sheet';
import { TextField } from '@/corvane/kit/ui/forms/text-field';
import { useFormDraft } from '@/corvane/kit/ui/forms/use-form-draft';

import { createTask, taskBody, taskRecord } from './api';
import { AssigneePicker } from './assignee-picker';
import { personName, TASK_PRIORITIES, type Task, type TeamMember } from './task';

type Props = {
  /**
   * When false, the form is unmounted and its local state is lost.
   */
  visible: boolean;
  /** The task to edit, as its own endpoint returns it, not a list row. Omit to create a task. */
  task?: Task | null;
  /** The initial name of a new task. */
  defaultName?: string;
  /**
   * Called after a successful save too, so the parent needs no closing code in `onSaved`.
   */
  onClose: () => void;
  /** Called once the server has the task, before the form closes. */
  onSaved?: () => void;
};

/** Creates and edits tasks. */
export function TaskFormModal({ visible, ...props }: Props) {
  // The key gives each task a fresh form if the parent switches tasks while open. For a new task
  // the key stays undefined, so a changed `defaultName` doesn't remount the form.
  return visible && <TaskForm key={props.task?.id} {...props} />;
}

function TaskForm({ task, defaultName = '', onClose, onSaved }: Omit<Props, 'visible'>) {
  // A new task starts with just a name and a workstation. The priority stays unset until one is
  // chosen, and the field shows "Medium" meanwhile.
  const form = useFormDraft<Partial<Task>>({
    place: task ? `task ${task.id}` : `new task ${defaultName}`,
    title: task ? 'Edit task' : 'New task',
    start: task ?? { name: defaultName, workstation_id: getWorkstationId() },
    record: task && taskRecord(task.id),
    whyNot: 'Failed to save task.',
    onClose,
  });
  const { name, priority, workstation_id, assigned_persons } = form.fields;
  // A new task has no `assigned_persons`, and this turns that into an empty list.
  const assignees = recordsOf<TeamMember>(assigned_persons);
  // Set by the first attempt to save, so an untouched form doesn't complain about its empty name.
  const [checked, setChecked] = useState(false);
  const [picking, setPicking] = useState(false);
  // Derived on each render, so the message goes away as soon as a name is typed. A name of spaces
  // counts as empty.
  const nameless = !name?.trim();

  // Marks the form as checked before returning early, as otherwise the message about the name
  // would not appear. Creating and editing both go through `createTask`. If the server refuses,
  // the callback doesn't run and the form stays open.
  const save = async () => {
    setChecked(true);
    if (nameless) return;
    await form.save(
      (fields) => createTask(taskBody(fields)),
      () => {
        onSaved?.();
        onClose();
      },
    );
  };

  return (
    <FormSheet
      {...form.frame}
      saveLabel={task ? 'Save changes' : 'Create task'}
      error={checked && nameless ? 'Please enter a task name.' : form.frame.error}
      onSave={save}
    >
      <TextField label="Name" placeholder="Task name" {...form.text('name')} />
      <TextField
        label="Description"
        placeholder="Description"
        multiline
        {...form.text('description')}
      />
      <ChoiceField
        label="Priority"
        options={TASK_PRIORITIES}
        value={priority || 'Medium'}
        onChange={(chosen) => form.set('priority', chosen)}
      />
      <FormField label="Assignees">
        <FieldButton
          label="Assignees"
          icon="people-outline"
          text={assignees.map(personName).join(', ')}
          placeholder="Assign people"
          onPress={() => setPicking(true)}
        />
      </FormField>
      <AssigneePicker
        visible={picking}
        workstationId={workstation_id ?? getWorkstationId()}
        selectedIds={assignees.map(({ id }) => id)}
        onClose={() => setPicking(false)}
        onConfirm={(_, people) => form.set('assigned_persons', people.map(named))}
      />
    </FormSheet>
  );
}

/** Keeps only the fields that a stored task has for an assignee. With more, comparing the two would fail. */
const named = ({ id, name, lastname, email }: TeamMember) => ({ id, name, lastname, email });
