/*
 * Walks through the dialer in one session: a keypad call, a recent without a number, then a
 * contact search. The steps build on each other, since the company number picked in the first part
 * is still the one used for the last call. Session, alerts and the phone provider are mocked, so
 * no real call is placed.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { api } from '@/core/api/client';
import { showAlert } from '@/core/device/dialogs';
import type { PhoneConversation } from '@/corvane/conversations/customer-threads/conversations';

import { DialerModal } from './dialer-modal';

jest.mock('@/core/session/auth-provider', () => ({
  // Person 104 is not the one that the company number below is assigned to.
  useAuth: () => ({ user: { id: 14, person: { id: 104 } } }),
}));
jest.mock('@/core/device/dialogs', () => ({ showAlert: jest.fn() }));
const mockCall = { available: true, placeCall: jest.fn() };
jest.mock('@/corvane/live/phone/incoming-call-provider', () => ({
  useIncomingCall: () => mockCall,
}));

const OWENS = { id: 4, phone_number: '+13125550143', assigned_person_id: 105 };
/**
 * The second conversation has no number: it shows under Recents, where calling it fails, but not
 * under Contacts.
 */
const conversations = [
  { contactPhone: '+13125550147', contactName: 'Ada' },
  { contactPhone: '', contactName: 'Withheld' },
] as PhoneConversation[];

/**
 * Awaiting an async `act` lets state updates and promises settle before the next step.
 */
const press = (name: string | RegExp, role: 'button' | 'tab' = 'button') =>
  act(async () => fireEvent.press(screen.getByRole(role, { name })));

test('the dialer calls what is dialled, and people, from a number that one may choose', async () => {
  jest.useFakeTimers();
  // The second contact has Ada's number in another format and no name, so the merge has to drop
  // it.
  const search = jest.spyOn(api, 'get').mockResolvedValue({
    data: {
      data: [
        { id: 1, name: 'Bea', phone: '312-555-0199' },
        { id: 2, phone: '3125550147' },
      ],
    },
  });
  const onClose = jest.fn();
  render(<DialerModal visible {...{ onClose, conversations }} companyNumbers={[OWENS]} />);

  for (const key of ['*', '6', '7']) await press(key);
  await press('Call');
  expect(showAlert).toHaveBeenLastCalledWith('No company number', expect.any(String));
  // The only company number is assigned to a colleague, so the user has to select it explicitly.
  await press(/^From/);
  await press(/555-0143/);
  await press('Call');
  // The star is dropped from the dialled "*67", and keypad calls carry no name.
  expect(mockCall.placeCall).toHaveBeenLastCalledWith('67', OWENS.phone_number, undefined);
  expect(onClose).toHaveBeenCalledTimes(1);

  await press('Recents', 'tab');
  await press('Call Withheld');
  expect(showAlert).toHaveBeenLastCalledWith('Invalid number', expect.any(String));

  await press('Contacts', 'tab');
  // "312" is in no name; it matches the digits of both Ada's and Bea's numbers.
  fireEvent.changeText(screen.getByPlaceholderText('Search contacts'), '312');
  await act(() => jest.advanceTimersByTimeAsync(10));
  expect(search).toHaveBeenCalledWith('admin/contacts/active/search', {
    params: { q: '312', limit: 20 },
  });
  expect(
    screen.getAllByRole('button', { name: /^Call / }).map((row) => row.props.accessibilityLabel),
  ).toEqual(['Call Ada', 'Call Bea']);
  await press('Call Bea');
  expect(mockCall.placeCall).toHaveBeenLastCalledWith('3125550199', OWENS.phone_number, 'Bea');
});
