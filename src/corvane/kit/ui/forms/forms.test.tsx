/*
 * Drives the form components as a user would, by label and visible text. The first test follows
 * one draft through an inline error, a failure after the form is gone, and a save that works. The
 * other two open the date and time pickers and check what they report or show. `showAlert` is
 * mocked, so a test can tell an alert from an error shown in the form.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';

import { showAlert } from '@/core/device/dialogs';
import { renderScreen } from '@/core/shell/testing';

import { DateField } from './date-field';
import { FormSheet } from './form-sheet';
import { TextField } from './text-field';
import { TimeField } from './time-field';
import { useFormDraft } from './use-form-draft';

jest.mock('@/core/device/dialogs', () => ({ showAlert: jest.fn() }));

const SINCE = 'Since: Wed, Dec 31, 2025';

function NoteForm({ send, onClose }: { send: () => Promise<unknown>; onClose: () => void }) {
  const form = useFormDraft({
    place: 'note',
    title: 'New note',
    start: { name: 'Ann', since: '2025-12-31' },
    onClose,
  });
  return (
    <FormSheet {...form.frame} withCancel onSave={() => form.save(send)}>
      <TextField label="Name" {...form.text('name')} />
      <DateField label="Since" {...form.field('since')} />
    </FormSheet>
  );
}

test('a form rests while it is being saved, and keeps what was typed until it is', async () => {
  // Each call of `send` puts its promise's reject and resolve here, so the test decides when and
  // how the pending save ends. The no-ops only give the variables their types.
  let [fail, arrive] = [(_: Error) => {}, () => {}];
  const send = jest.fn(
    () => new Promise<void>((resolve, reject) => ([fail, arrive] = [reject, resolve])),
  );
  const onClose = jest.fn();
  const form = <NoteForm send={send} onClose={onClose} />;
  const { unmount } = await renderScreen(form);
  const name = () => screen.getByLabelText('Name');
  fireEvent.changeText(name(), 'Ann Lee');
  fireEvent.press(screen.getByText('Save'));
  // The second press hits the busy button and must not send again.
  fireEvent.press(screen.getByText('Saving…'));
  expect(send).toHaveBeenCalledTimes(1);
  expect(name()).toHaveProp('editable', false);
  expect(screen.getByLabelText(SINCE)).toBeDisabled();
  // While saving, `frame.onClose` is null, so neither Cancel nor the close button may call
  // `onClose`.
  fireEvent.press(screen.getByText('Cancel'));
  fireEvent.press(screen.getByLabelText('Close'));
  expect(onClose).not.toHaveBeenCalled();

  await act(async () => fail(new Error()));
  expect(screen.getByRole('alert')).toHaveTextContent('Could not save. Please try again.');
  expect(showAlert).not.toHaveBeenCalled();

  // The next save fails after the user has closed the form.
  fireEvent.press(screen.getByText('Save'));
  // Leaving during the pending save means no form is there to show the error, so it must come as
  // an alert that names the form.
  unmount();
  await act(async () => fail(new Error()));
  expect(showAlert).toHaveBeenCalledWith('Not saved', expect.stringContaining('“New note”'));

  await renderScreen(form);
  // The new mount starts from the kept draft, not from `start`.
  expect(name()).toHaveProp('value', 'Ann Lee');
  fireEvent.press(screen.getByText('Save'));
  await act(async () => arrive());
  expect(onClose).toHaveBeenCalledTimes(1);
  // Success drops the draft, so the field is back at `start`. It can still be queried because
  // `onClose` is a mock and unmounts nothing.
  expect(name()).toHaveProp('value', 'Ann');
});

test('a date may be picked from the next month, or cleared', () => {
  const onChange = jest.fn();
  const field = (required: boolean) => (
    <DateField label="Deadline" required={required} value="2025-12-31" onChange={onChange} />
  );
  const open = () => fireEvent.press(screen.getByText('Wed, Dec 31, 2025'));
  render(field(false));
  open();
  fireEvent.press(screen.getByText('Clear'));
  expect(onChange).toHaveBeenCalledWith('');

  // The mock never changes `value`, so the field still shows Dec 31 and `open` finds it again.
  screen.rerender(field(true));
  open();
  expect(screen.queryByText('Clear')).toBeNull();
  fireEvent.press(screen.getByLabelText('Next month'));
  expect(screen.getByText('January 2026')).toBeVisible();
  // January is on show here, so this picks a day of the month after it without paging on.
  fireEvent.press(screen.getByLabelText('Sun, Feb 1, 2026'));
  expect(onChange).toHaveBeenCalledWith('2026-02-01');
  expect(screen.queryByText('January 2026')).toBeNull();
});

test('a time keeps its odd minute unless another one is chosen', () => {
  function Form() {
    // `TimeField` holds no value of its own, so the second round needs this state to start from
    // 12:07 AM.
    const [time, setTime] = useState('09:07');
    return <TimeField label="Start" value={time} onChange={setTime} />;
  }
  render(<Form />);
  fireEvent.press(screen.getByText('9:07 AM'));
  // Unique on the screen, as the minutes go in steps of five.
  fireEvent.press(screen.getByText('12'));
  fireEvent.press(screen.getByText('Done'));
  fireEvent.press(screen.getByText('12:07 AM'));
  fireEvent.press(screen.getByText('PM'));
  fireEvent.press(screen.getByText('45'));
  fireEvent.press(screen.getByText('Done'));
  expect(screen.getByText('12:45 PM')).toBeVisible();
});
