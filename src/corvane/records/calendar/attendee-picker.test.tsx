/*
 * Takes the guest picker through one session: a colleague and a client are chosen, a typed email
 * finds nobody and is invited, the same email becomes a new contact, and one guest is removed. A
 * small host component holds the selection, so each press shows in the next render, and copies it
 * out for the assertions.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';

import { pass, renderScreen } from '@/core/shell/testing';
import { setWorkstationId } from '@/core/spaces/active-workstation';

import type { Attendee } from './attendee';
import { AttendeePicker } from './attendee-picker';

test('guests come and go at once, and a new contact becomes one', async () => {
  await setWorkstationId(4);
  let guests: Attendee[] = [];
  const searches: unknown[] = [];
  function Host() {
    const [selected, setSelected] = useState(guests);
    guests = selected;
    return (
      <AttendeePicker visible selected={selected} onChange={setSelected} onClose={jest.fn()} />
    );
  }
  await renderScreen(<Host />, {
    answers: {
      'admin/chat/users': { users: [{ person_id: 5, name: 'Owen', email: 'owen@b.co' }] },
      'admin/contacts': ({ params }: { params: { search?: string } }) => {
        // Without a search text the list answers with Ada. With one it fails, so inviting and
        // adding have to work even when the clients can't be searched.
        searches.push(params.search);
        return params.search ? 500 : { data: [{ id: 3, name: 'Ada', lastname: 'Byrne' }] };
      },
      'admin/client': { contact: { id: '12', name: 'Lee', image: 'avatar.png' } },
    },
  });
  const press = async (text: string) => {
    // A text can show more than once, such as on a guest's chip and in the row, so the last match
    // is pressed.
    fireEvent.press(screen.getAllByText(text).at(-1)!);
    await pass(50);
  };
  const type = async (text: string) => {
    fireEvent.changeText(screen.getByLabelText(/type an email$/), text);
    await pass(3000);
  };

  await press('Owen');
  await press('Clients');
  await press('Ada Byrne');
  await type('Lee@B.co ');
  expect(searches).toEqual([undefined, 'Lee@B.co', 'Lee@B.co']);
  expect(screen.getByText('No clients found.')).toBeVisible();
  await press('Invite Lee@B.co');
  expect(screen.queryByText('Invite Lee@B.co')).toBeNull();

  await press('Add "Lee@B.co" as a new contact');
  expect(screen.getByLabelText('Email')).toHaveProp('value', 'Lee@B.co');
  fireEvent.changeText(screen.getByLabelText('First name'), 'Lee');
  await press('In person');
  await press('Create contact');
  await pass(2000);
  expect(screen.getByLabelText(/type an email$/)).toHaveProp('value', '');
  // The invited address and the new contact both stay although they share an email, because the
  // kind is part of the key.
  expect(guests.map(({ key }) => key)).toEqual([
    'team:5',
    'client:3',
    'external:lee@b.co',
    'client:12',
  ]);
  // The contact came with the id '12' and an image. The guest has the id as a number and no image.
  expect(guests.at(-1)).toMatchObject({ personId: 12, imageUrl: null });

  fireEvent.press(screen.getByLabelText('Remove Owen'));
  expect(screen.getByText('Done (3)')).toBeVisible();
});
