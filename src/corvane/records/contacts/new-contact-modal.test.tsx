/*
 * Drives the rendered form by its labels, with the answers to `admin/client` scripted. The first
 * test goes through the refusals before a request, two failed requests and a success; the second
 * checks which draft a reopened form shows.
 */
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
  // One answer for each request, in order: a refusal, a body without a contact, which counts as a
  // failure too, and the created contact.
  const answers: unknown[] = [403, {}, { contact: { id: 7, name: 'Ann Lee' } }];
  await renderScreen(
    <NewContactModal visible defaultName="Ann Lee" onCreated={onCreated} onClose={onClose} />,
    {
      answers: {
        'admin/client': ({ data }: { data?: string }) => {
          sent.push(JSON.parse(data!));
          // The request has just been added, so the first one finds a length of 1 and takes answer
          // 0.
          return answers[sent.length - 1];
        },
      },
    },
  );
  const create = async () => {
    fireEvent.press(screen.getByText('Create contact'));
    await pass(200);
  };
  const name = (text: string) => fireEvent.changeText(screen.getByLabelText('First name'), text);
  // A blank name stops the form before the source is checked, so these two attempts bring one
  // alert each and send nothing.
  name(' ');
  await create();
  name('Ann Lee ');
  await create();
  expect(jest.mocked(showAlert).mock.calls).toEqual([
    ['Name required', 'Enter the contact name.'],
    ['Source required', 'Choose where this contact came from.'],
  ]);
  fireEvent.press(screen.getByText('Instagram'));
  for (const reason of ["You don't have permission to create contacts.", 'Please try again.']) {
    await create();
    expect(screen.getByRole('alert')).toHaveTextContent(`Could not create contact ${reason}`);
  }
  expect(onCreated).not.toHaveBeenCalled();

  await create();
  // The two failed attempts are at 0 and 1, so the successful request is at 2. Its name has lost
  // the trailing space that was typed.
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

test('a contact that was broken off is there again, and in nobody else’s way', async () => {
  const modal = (name: string) => (
    <NewContactModal visible defaultName={name} onCreated={jest.fn()} onClose={jest.fn()} />
  );
  const { unmount } = await renderScreen(modal('Ann Lee'));
  fireEvent.changeText(screen.getByLabelText('Phone'), '555-0101');
  unmount();
  const phone = () => screen.getByLabelText('Phone').props.value;
  // Another default name means another draft, so the phone number typed for Ann Lee must not
  // appear here.
  await renderScreen(modal('Bo Fox'));
  expect(phone()).toBe('');
  screen.unmount();
  await renderScreen(modal('Ann Lee'));
  expect(phone()).toBe('555-0101');
});
