/*
 * Checks that a call's task which fails with a 401 leaves its promise at false when the session
 * token then goes away while the dialog is still open.
 */
import { act, render, screen } from '@testing-library/react-native';

import { answerWith } from '@/core/api/testing';
import { DialogHost } from '@/core/device/dialog-host';

import { saveCallDisposition } from './call-outcome';

let mockToken: string | null = 'a';
jest.mock('@/core/session/auth-provider', () => ({ useAuth: () => ({ token: mockToken }) }));

test('an outcome that the end of the session cut short is neither saved nor given up', async () => {
  answerWith(() => 401);
  render(<DialogHost />);
  const done = saveCallDisposition('Ada', 'Completed', 'Wants 12 booths');
  expect(await screen.findByText('Task not saved')).toBeTruthy();
  // Neither button is pressed here. "Discard" would have resolved to true.
  mockToken = null;
  await act(async () => screen.rerender(<DialogHost />));
  expect(await done).toBe(false);
});
