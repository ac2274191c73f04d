/*
 * Drives the queue through the rendered host, with fake timers to pass the moment in which buttons
 * ignore touches. The queue belongs to the module and outlives a test, so the first test has to
 * leave it empty for the second.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { DialogHost } from './dialog-host';
import { askForText, askToConfirm, holdDialogs, showAlert } from './dialogs';

/**
 * Jest lets a hoisted mock factory use outer variables only if their names start with `mock`. It
 * is read at each render, so a new value takes effect on the next one.
 */
let mockToken: string | null = 'a';
jest.mock('@/core/session/auth-provider', () => ({ useAuth: () => ({ token: mockToken }) }));

const words = { action: 'Sí', cancel: 'No' };

test('questions wait for each other, and end with the session', async () => {
  jest.useFakeTimers();
  render(<DialogHost />);
  const answers: unknown[] = [];
  const note = (answer: unknown) => answers.push(answer);
  act(() => {
    void askForText({ ...words, title: 'Nombre', initial: 'An' }).then(note);
    void askToConfirm({ ...words, title: '¿Borrar?' }).then(note);
    void askForText({ ...words, title: 'Otro' }).then(note);
  });

  fireEvent.changeText(screen.getByDisplayValue('An'), 'Ana');
  const agree = () => act(async () => fireEvent.press(screen.getByText('Sí')));
  await agree();
  expect(answers).toEqual([]); // It may be the second tap on what opened the dialog.
  act(() => jest.advanceTimersByTime(300));
  await agree();
  expect(answers).toEqual(['Ana']);
  expect(screen.getByText('¿Borrar?')).toBeVisible();

  // Ending the session answers the open question and the queued one, in order: false for the
  // confirmation, null for the text.
  mockToken = null;
  await act(async () => screen.rerender(<DialogHost />));
  expect(answers).toEqual(['Ana', false, null]);
  expect(screen.queryByText('Otro')).toBeNull();
});

test('while something is held in front, an open dialog stays and new ones wait', () => {
  jest.useFakeTimers();
  mockToken = 'b';
  render(<DialogHost />);
  act(() => showAlert('Guardado'));
  let release!: () => void;
  // The first alert is already open, so the hold affects only the second.
  act(() => {
    release = holdDialogs();
    showAlert('Sin conexión');
  });
  expect(screen.getByText('Guardado')).toBeVisible();
  act(() => jest.advanceTimersByTime(300));
  // Closing the first alert would normally open the next; the hold leaves the screen empty until
  // it is released.
  fireEvent.press(screen.getByText('OK'));
  expect(screen.queryByText('Sin conexión')).toBeNull();
  act(release);
  expect(screen.getByText('Sin conexión')).toBeVisible();
});
