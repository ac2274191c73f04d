/*
 * Checks that the text of a failed entry survives both the end of the session and the unmounting
 * of the hook. The steps depend on their order: type, submit, perhaps type again, lose the user,
 * fail, unmount, then sign in and mount again.
 */
import { act, renderHook } from '@testing-library/react-native';

import { showAlert } from '@/core/device/dialogs';

import { useNewEntry } from './use-new-entry';

/**
 * The mocked `useAuth` reads this variable on each call, so assigning it and rerendering changes
 * the user.
 */
let mockUser: { id: number } | null = { id: 5 };
jest.mock('@/core/session/auth-provider', () => ({ useAuth: () => ({ user: mockUser }) }));
jest.mock('@/core/device/dialogs', () => ({ showAlert: jest.fn() }));

test.each([
  ['nothing else was begun', []],
  ['something was begun and erased', ['Ask', '']],
])('a note that could not be added is there again when %s', async (_, typedMeanwhile) => {
  // Holds the `reject` of the pending request, so the test decides when adding fails.
  let refuse = (_: Error) => {};
  const add = jest.fn(() => new Promise((_, reject) => (refuse = reject)));
  const failure = 'Failed to add note';
  const options = {
    place: 'note on opportunity 1',
    title: 'Booths',
    empty: '',
    add,
    inWords: String,
    failure,
  };
  const { result, rerender, unmount } = renderHook(() => useNewEntry(options));
  act(() => result.current.setFields('Opens in May'));
  // `void` keeps `act` from waiting for the submission, which can't settle before `refuse` is
  // called.
  await act(async () => void result.current.submit());
  expect(result.current).toMatchObject({ fields: '', busy: true });
  typedMeanwhile.forEach((text) => act(() => result.current.setFields(text)));

  // The session expires before the request fails.
  mockUser = null;
  rerender({});
  await act(async () => refuse(new Error()));
  expect(showAlert).toHaveBeenCalledWith('Error', 'Failed to add note');
  expect(result.current.fields).toBe('');
  unmount();

  mockUser = { id: 5 };
  const again = renderHook(() => useNewEntry(options)).result;
  expect(again.current.fields).toBe('Opens in May');
});
