import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';

import { showAlert } from '@/core/device/dialogs';

import { DateField } from './date-field';
import { FormSheet } from './form-sheet';
import { TextField } from './text-field';
import { TimeField } from './time-field';

jest.mock('@/core/device/dialogs', () => ({ showAlert: jest.fn() }));

test('fields rest while they are being sent, and a failure is told', async () => {
  let fail: (reason: Error) => void = () => undefined;
  const onSave = jest.fn(() => new Promise((_, reject) => (fail = reject)));
  render(
    <FormSheet visible title="New contact" onClose={jest.fn()} onSave={onSave}>
      <TextField label="Name" value="Ann" />
      <DateField label="Since" value="" onChange={jest.fn()} />
    </FormSheet>,
  );
  const save = screen.getByText('Save');
  fireEvent.press(save);
  fireEvent.press(save);
  expect(onSave).toHaveBeenCalledTimes(1);
  expect(screen.getByText('Saving…')).toBeVisible();
  expect(screen.getByLabelText('Name')).toHaveProp('editable', false);
  expect(screen.getByLabelText('Since: Select a date')).toBeDisabled();

  await act(async () => fail(new Error('Network Error')));
  expect(showAlert).toHaveBeenCalledWith('Could not save', expect.any(String));
  expect(screen.getByLabelText('Name')).not.toHaveProp('editable', false);
});

test('a date may be picked from the next month', () => {
  const onChange = jest.fn();
  render(<DateField label="Deadline" value="2025-12-31" onChange={onChange} />);
  fireEvent.press(screen.getByText('Wed, Dec 31, 2025'));
  fireEvent.press(screen.getByLabelText('Next month'));
  expect(screen.getByText('January 2026')).toBeVisible();
  fireEvent.press(screen.getByLabelText('Sun, Feb 1, 2026'));
  expect(onChange).toHaveBeenCalledWith('2026-02-01');
  expect(screen.queryByText('January 2026')).toBeNull();
});

test('a time keeps its odd minute unless another one is chosen', () => {
  function Form() {
    const [time, setTime] = useState('09:07');
    return <TimeField label="Start" value={time} onChange={setTime} />;
  }
  render(<Form />);
  fireEvent.press(screen.getByText('9:07 AM'));
  fireEvent.press(screen.getByText('12'));
  fireEvent.press(screen.getByText('Done'));
  fireEvent.press(screen.getByText('12:07 AM'));
  fireEvent.press(screen.getByText('PM'));
  fireEvent.press(screen.getByText('45'));
  fireEvent.press(screen.getByText('Done'));
  expect(screen.getByText('12:45 PM')).toBeVisible();
});
