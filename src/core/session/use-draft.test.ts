/*
 * Follows one draft through two changes of user: it is begun and sent with no user, fails once
 * user 5 is known, and is out of sight for user 6.
 */
import { act, renderHook } from '@testing-library/react-native';

import { useDraft } from './use-draft';

let mockUser: { id: number } | null;
jest.mock('./auth-provider', () => ({ useAuth: () => ({ user: mockUser }) }));

test('what was written before the person was known stays theirs, also on its way', async () => {
  mockUser = null;
  const { result, rerender } = renderHook(() => useDraft('comment 1', ''));
  act(() => result.current.setDraft('Qué costuras'));
  let refuse!: (reason: string) => void;
  act(() => {
    void result.current.send(() => new Promise((_, reject) => (refuse = reject)));
  });
  // A draft that is being sent isn't moved. It goes to user 5's key only when the failure is
  // written under the old one.
  mockUser = { id: 5 };
  rerender({});
  await act(async () => refuse('offline'));
  expect(result.current).toMatchObject({
    draft: 'Qué costuras',
    sending: false,
    failure: 'offline',
  });

  mockUser = { id: 6 };
  rerender({});
  expect(result.current.draft).toBe('');
});
