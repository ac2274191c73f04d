/*
 * Tests the new event form against a server that fails in several ways. The first test changes the
 * defaults after typing has begun, then loses the answer to a save that did reach the server, and
 * checks that trying again ends with one stored event. The second leaves a save hanging while the
 * form opens for someone else.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';

import { askYesOrNo, showAlert } from '@/core/device/dialogs';
import { pass, renderScreen } from '@/core/shell/testing';

import type { NewEvent } from './api';
import { NewEventModal } from './new-event-modal';

jest.mock('@/core/device/dialogs', () => ({
  showAlert: jest.fn(),
  askYesOrNo: jest.fn(async () => true),
}));

test('late defaults leave what was typed, and a lost answer makes no second event', async () => {
  const [onCreated, onClose] = [jest.fn(), jest.fn()];
  const stored: (NewEvent & { id: number })[] = [];
  // One answer for each attempt that gets as far as the calendar: an error, a calendar without an
  // id, then a usable one twice.
  const calendars = [500, {}, { id: 7 }, { id: 7 }];
  let lineIsDown = true;
  let arrive: (defaults: { defaultTitle?: string; defaultDate?: string }) => void;
  function Host() {
    const [defaults, setDefaults] = useState({});
    // Hands the setter to the test, which uses it to change the defaults while the form is open.
    arrive = setDefaults;
    return <NewEventModal visible {...defaults} onCreated={onCreated} onClose={onClose} />;
  }
  await renderScreen(<Host />, {
    answers: {
      'admin/me/calendar': () => calendars.shift(),
      'admin/calendar-events': ({ method, data }: { method?: string; data?: string }) => {
        // Creating an event stores it and still answers 504. While the line is down the list fails
        // too, so the form can't find out whether the event exists.
        if (method === 'get') return lineIsDown ? 504 : { data: stored };
        stored.push({ ...JSON.parse(data!), id: 1 });
        return 504;
      },
    },
  });
  const create = async () => {
    fireEvent.press(screen.getByText('Create event'));
    await pass(200);
  };

  // The title is still empty, so this attempt stops at the alert and uses up none of the calendar
  // answers.
  await create();
  fireEvent.changeText(screen.getByLabelText('Title'), 'Fitting ');
  act(() => arrive({ defaultTitle: 'Meeting with Ana', defaultDate: '2026-01-03' }));
  expect(screen.getByText('Sat, Jan 3, 2026')).toBeVisible();
  expect(showAlert).toHaveBeenCalledWith('Title required', 'Enter an event title.');
  for (const failure of ['Could not create event', 'No calendar', 'Could not create event']) {
    await create();
    expect(screen.getByRole('alert')).toHaveTextContent(new RegExp(failure));
  }
  expect(onCreated).not.toHaveBeenCalled();

  // The list can now be read and holds the event from the attempt before. The mocked question is
  // answered with yes, so that event is accepted and no other is sent.
  lineIsDown = false;
  await create();
  expect(askYesOrNo).toHaveBeenCalledTimes(1);
  expect(stored).toHaveLength(1);
  expect(onCreated.mock.calls).toMatchObject([
    [{ title: 'Fitting', date: '2026-01-03', startTime: '09:00', endTime: '10:00', allDay: false }],
  ]);
  expect(onClose).toHaveBeenCalledTimes(1);
});

test('an appointment that is being saved does not show in the form of another customer', async () => {
  let open: (customer: string) => void;
  function Host() {
    const [customer, setCustomer] = useState('Ada');
    open = setCustomer;
    const title = `Appointment with ${customer}`;
    return <NewEventModal key={customer} visible defaultTitle={title} onClose={jest.fn()} />;
  }
  // The calendar request never settles, so the save is still running when the form opens for Ben.
  await renderScreen(<Host />, {
    answers: { 'admin/me/calendar': () => new Promise(() => undefined) },
  });
  fireEvent.changeText(screen.getByLabelText('Title'), 'Fitting');
  fireEvent.press(screen.getByText('Create event'));
  expect(screen.getByText('Saving…')).toBeVisible();

  act(() => open('Ben'));
  expect(screen.getByLabelText('Title')).toHaveProp('value', 'Appointment with Ben');
  expect(screen.getByText('Create event')).toBeVisible();
});
