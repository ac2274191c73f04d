import { useState } from 'react';

import { dataOf, recordsOf } from '@/core/api/answers';
import { getWorkstationId } from '@/core/spaces/active-workstation';
import { useQuery } from '@/corvane/kit/data/use-query';
import { ChoiceField } from '@/corvane/kit/ui/forms/choice-field';
import { FieldButton } from '@/corvane/kit/ui/forms/field-button';
import { FormField } from '@/corvane/kit/ui/forms/form-field';
import { FormSheet } from '@/corvane/kit/ui/forms/form-sheet';
import { TextField } from '@/corvane/kit/ui/forms/text-field';
import { useFormDraft } from '@/corvane/kit/ui/forms/use-form-draft';
import { RecordView } from '@/corvane/kit/ui/record-view';

import { createTask, taskPath, updateTask } from './api';
import { AssigneePicker } from './assignee-picker';
import {
  errorMessage,
  personName,
  TASK_PRIORITIES,
  type Task,
  type TaskBody,
  type TeamMember,
} from './task';

type Props = {
  visible: boolean;
  /** The task to edit, as a list has it: the whole of it is read first. Without one a new task is made. */
  task?: Task | null;
  /** What a new task is called to begin with. */
  defaultName?: string;
  onClose: () => void;
  /** Once the server has it, before the form closes. */
  onSaved: () => void;
};

/** Creates and edits tasks. */
export function TaskFormModal({ visible, ...props }: Props) {
  return visible && <TaskForm key={props.task?.id} {...props} />;
}

function TaskForm({ task: row, defaultName, onClose, onSaved }: Omit<Props, 'visible'>) {
  const id = row?.id;
  const whole = useQuery(id ? taskPath(id) : null, undefined, dataOf<Task>);
  const task = whole.data;
  const waits = !!id && !task;
  const form = useFormDraft({
    place: id ? `task ${id}` : `new task ${defaultName ?? ''}`,
    title: id ? 'Edit task' : 'New task',
    start: {
      name: task?.name || defaultName || '',
      description: task?.description ?? '',
      priority: task?.priority || 'Medium',
      assignees: recordsOf<TeamMember>(task?.assigned_persons).map(assigneeOf),
    },
    whyNot: (failure) => errorMessage(failure, 'Failed to save task.'),
    onClose,
  });
  const { name, description, priority, assignees } = form.fields;
  const [nameless, setNameless] = useState(false);
  const [picking, setPicking] = useState(false);
  const workstation = task?.workstation_id ?? getWorkstationId();

  const save = async () => {
    setNameless(!name.trim());
    if (!name.trim()) return;
    await form.save(async () => {
      const body: TaskBody = {
        name: name.trim(),
        description: description.trim(),
        priority,
        status: task?.status || 'Pending',
        workstation_id: workstation,
        assigned_user_ids: assignees.map((person) => person.id),
      };
      await (id ? updateTask(id, body) : createTask(body));
      onSaved();
    });
  };

  return (
    <FormSheet
      {...form.frame}
      disabled={waits}
      saveLabel={id ? 'Save changes' : 'Create task'}
      error={nameless && !name.trim() ? NAMELESS : form.frame.error}
      onSave={save}
    >
      {waits ? (
        <RecordView query={whole} loading="Loading task…" missing="Task not found">
          {() => null}
        </RecordView>
      ) : (
        <>
          <TextField label="Name" placeholder="Task name" {...form.text('name')} />
          <TextField
            label="Description"
            placeholder="Description"
            multiline
            {...form.text('description')}
          />
          <ChoiceField label="Priority" options={TASK_PRIORITIES} {...form.field('priority')} />
          <FormField label="Assignees">
            <FieldButton
              label="Assignees"
              icon="people-outline"
              text={assignees.map((person) => person.name).join(', ')}
              placeholder="Assign people"
              onPress={() => setPicking(true)}
            />
          </FormField>
        </>
      )}
      <AssigneePicker
        visible={picking}
        workstationId={workstation}
        selectedIds={assignees.map((person) => person.id)}
        onClose={() => setPicking(false)}
        onConfirm={(_, people) => form.change({ assignees: people.map(assigneeOf) })}
      />
    </FormSheet>
  );
}

const NAMELESS = 'Please enter a task name.';

const assigneeOf = (person: TeamMember) => ({
  id: person.id,
  name: personName(person),
});
