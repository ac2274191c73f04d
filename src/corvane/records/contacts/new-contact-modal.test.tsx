import { fireEvent, screen } from '@testing-library/react-native';

import { showAlert } from '@/core/device/dialogs';
import { pass, renderScreen } from '@/core/shell/testing';
import { setWorkstationId } from '@/core/spaces/active-workstation';

import { NewContactModal } from './new-contact-modal';

jest.mock('@/core/device/dialogs', () => ({ showAlert: jest.fn() }));

test('a contact is made once all that it needs is there', async () => {
  await setWorkstationId(4);
  const [onCreated, onClose] = [jest.fn(), jest.fn()];
  const sent: unknown[] = [];
  const answers: unknown[] = [403, {}, { contact: { id: 7, name: 'Ann Lee' } }];
  await renderScreen(
    <NewContactModal visible defaultName="Ann Lee" onCreated={onCreated} onClose={onClose} />,
    {
      answers: {
        'admin/client': ({ data }: { data?: string }) => {
          sent.push(JSON.parse(data!));
          return answers[sent.length - 1];
        },
      },
    },
  );
  const create = async () => {
    fireEvent.press(screen.getByText('Create contact'));
    await pass(50);
  };
  const name = (text: string) => fireEvent.changeText(screen.getByLabelText('First name'), text);
  name(' ');
  await create();
  name('Ann Lee ');
  await create();
  fireEvent.press(screen.getByText('Instagram'));
  await create();
  await create();
  expect(jest.mocked(showAlert).mock.calls).toEqual([
    ['Name required', 'Enter the contact name.'],
    ['Source required', 'Choose where this contact came from.'],
    ['Could not create contact', "You don't have permission to create contacts."],
    ['Could not create contact', 'Please try again.'],
  ]);
  expect(onCreated).not.toHaveBeenCalled();

  await create();
  expect(sent[2]).toEqual({
    name: 'Ann Lee',
    lastname: null,
    email: null,
    phone: null,
    category: 'Lead',
    source: 'Instagram',
    workstation_id: 4,
  });
  expect(onCreated).toHaveBeenCalledWith({ id: 7, name: 'Ann Lee' });
  expect(onClose).toHaveBeenCalledTimes(1);
});

test('a contact that was broken off is there again, whatever the next one was to be called', async () => {
  const modal = (name: string) => (
    <NewContactModal visible defaultName={name} onCreated={jest.fn()} onClose={jest.fn()} />
  );
  const { unmount } = await renderScreen(modal('Ann Lee'));
  fireEvent.changeText(screen.getByLabelText('Phone'), '555-0101');
  unmount();
  await renderScreen(modal(''));
  const shown = (label: string) => screen.getByLabelText(label).props.value;
  expect(['First name', 'Phone'].map(shown)).toEqual(['Ann Lee', '555-0101']);
});
