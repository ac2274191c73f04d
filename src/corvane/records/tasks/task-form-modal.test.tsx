/*
 * Runs the task form against canned server answers and checks which request bodies it sends. The
 * host component owns the open state, the answers record each body in `sent`, and `refusal` makes
 * a save fail. The tests cover creating, choosing assignees, people that fail to load, and a
 * default name that changes while the form is open.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Text } from 'react-native';

import { pass, renderScreen } from '@/core/shell/testing';
import { setWorkstationId } from '@/core/spaces/active-workstation';

import type { Task } from './task';
import { TaskFormModal } from './task-form-modal';

/**
 * Deliberately not in alphabetical order, so that the order shown in the picker and the order sent
 * can be told apart.
 */
const PEOPLE = [
  { id: 3, name: 'Vera', role: { name: 'Sales' } },
  { id: 1, name: 'Ann', lastname: 'Lee' },
  { id: 2, name: 'Bo', workstation_name: 'Chicago' },
];
/**
 * The ids come as a string and as a number, and both must match a person. Vera has a role of her
 * own, which wins over "Cutter" in the search.
 */
const STAFF = [
  { person_id: '1', role_name: 'Cutter' },
  { person_id: 3, role_name: 'Cutter' },
];
/**
 * "Gone" is assigned but missing from the people on offer, and the description is left out as in a
 * list row.
 */
const TASK = {
  id: 8,
  name: 'Cut vinyl',
  status: 'Completed',
  workstation_id: 5,
  assigned_persons: [PEOPLE[0], { id: 9, name: 'Gone' }],
} as Task;

let sent: Record<string, unknown>[];
/**
 * An HTTP status with which to refuse the next saves, or null to accept them.
 */
let refusal: number | null;
const onSaved = jest.fn();

/**
 * Closes for real when the form asks for it, so a test can see that the form is gone after a save.
 */
function Host(props: { task?: Task; defaultName?: string }) {
  const [open, setOpen] = useState(true);
  return (
    <TaskFormModal {...props} visible={open} onClose={() => setOpen(false)} onSaved={onSaved} />
  );
}

async function open(
  props: { task?: Task; defaultName?: string },
  people: object | number = PEOPLE,
) {
  // Serves reading and saving alike: a request without a body is a read.
  const save = ({ data }: { data?: string }) => {
    // The endpoint of a single task returns fields that lists leave out.
    if (!data) return { data: { ...TASK, description: 'All of it' } };
    // Recorded before the refusal is applied, so refused requests count in `sent` as well.
    sent.push(JSON.parse(data));
    return refusal ?? {};
  };
  return renderScreen(<Host {...props} />, {
    answers: {
      'admin/task': save,
      'admin/tasks': { data: [] },
      'admin/task/8': save,
      'admin/admins/active-to-tasks/5': people,
      'admin/admins/by-workstation': STAFF,
    },
  });
}
const press = async (text: string | RegExp) => {
  fireEvent.press(screen.getByText(text));
  await pass(2500);
};

beforeEach(async () => {
  sent = [];
  refusal = null;
  onSaved.mockClear();
  await setWorkstationId(5);
});

test('a new task is sent trimmed, once, and stays as typed while it is refused', async () => {
  await open({ defaultName: 'Follow up with Ann' });
  // A function, so that each check looks the field up again.
  const name = () => screen.getByLabelText('Name');
  expect(name()).toHaveProp('value', 'Follow up with Ann');
  fireEvent.changeText(name(), '  ');
  await press('Create task');
  expect(screen.getByText('Please enter a task name.')).toBeVisible();
  // A name of spaces is stopped in the form, before any request.
  expect(sent).toEqual([]);

  fireEvent.changeText(name(), ' Call Ann ');
  refusal = 500;
  await press('Create task');
  expect(screen.getByText('Failed to save task.')).toBeVisible();
  expect(name()).toHaveProp('value', ' Call Ann ');
  expect(onSaved).not.toHaveBeenCalled();

  refusal = null;
  await press('Urgent');
  await press('Create task');
  // `sent[0]` is the refused attempt, so the accepted one is at index 1.
  expect(sent[1]).toEqual({
    name: 'Call Ann',
    description: '',
    priority: 'Urgent',
    status: 'Pending',
    workstation_id: 5,
    assigned_user_ids: [],
  });
  expect(onSaved).toHaveBeenCalledTimes(1);
  expect(screen.queryByText('New task')).toBeNull();
});

test('people are found by name and role, and assigned in the order of the list', async () => {
  await open({ task: TASK });
  await press('Vera, Gone');
  const search = (text: string) =>
    fireEvent.changeText(screen.getByLabelText('Search by name or role…'), text);
  const names = () => screen.getAllByRole('checkbox').map((row) => row.props.accessibilityLabel);
  // Sorted by name, though the server lists Vera first.
  expect(names()).toEqual(['Ann Lee', 'Bo', 'Vera']);
  search('cutter');
  // Vera's own role is "Sales", so only Ann is found through the staff list.
  expect(names()).toEqual(['Ann Lee']);
  await press('Ann Lee');
  search('');
  // Vera, Gone and Ann make three. Gone is not on the loaded list and drops out on confirming,
  // which leaves 3 and 1 in the server's order.
  await press('Done · 3 selected');
  await press('Save changes');
  expect(sent[0]).toMatchObject({
    status: 'Completed',
    description: 'All of it',
    assigned_user_ids: [3, 1],
  });
});

test('nobody is taken off a task because the people could not be loaded', async () => {
  await open({ task: TASK }, 500);
  await press('Vera, Gone');
  expect(screen.getByText('Failed to load')).toBeVisible();
  await press(/^Done/);
  await press('Save changes');
  // Without a loaded list, 9 stays, whereas the test above drops it.
  expect(sent[0]).toMatchObject({ assigned_user_ids: [3, 9] });
});

// The new default name changes the form's `place` but must not reset the other fields.
test('a name that arrives late leaves alone what was typed by then', async () => {
  function Late() {
    const [contact, setContact] = useState('…');
    return (
      <>
        <Text onPress={() => setContact('Ann')}>arrive</Text>
        <Host defaultName={`Follow up with ${contact}`} />
      </>
    );
  }
  await renderScreen(<Late />);
  fireEvent.changeText(screen.getByLabelText('Description'), 'Bring samples');
  await press('arrive');
  expect(screen.getByLabelText('Name')).toHaveProp('value', 'Follow up with Ann');
  expect(screen.getByLabelText('Description')).toHaveProp('value', 'Bring samples');
});
