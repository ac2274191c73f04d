/*
 * Checks when `askToShowWhenLocked` asks, with the dialog and the native module mocked. The steps
 * depend on their order, as the preference stored by the third call keeps the fourth quiet.
 */
import { askToConfirm } from '@/core/device/dialogs';

import { askToShowWhenLocked } from './locked-phone';

jest.mock('@/core/device/dialogs', () => ({ askToConfirm: jest.fn(async () => true) }));
const mockPhone = {
  hasCall: jest.fn(() => false),
  mayShowWhenLocked: jest.fn(() => false),
  openLockedSetting: jest.fn(async () => undefined),
};
jest.mock('./native-calls', () => ({ nativeCalls: () => mockPhone }));

test('who sees no calls on a locked phone is led to the setting, once, and not during a call', async () => {
  // Each `Once` value serves a single query, after which the mock answers false again.
  mockPhone.hasCall.mockReturnValueOnce(true);
  await askToShowWhenLocked();
  mockPhone.mayShowWhenLocked.mockReturnValueOnce(true);
  await askToShowWhenLocked();
  expect(askToConfirm).not.toHaveBeenCalled();

  await askToShowWhenLocked();
  await askToShowWhenLocked();
  expect(askToConfirm).toHaveBeenCalledTimes(1);
  expect(mockPhone.openLockedSetting).toHaveBeenCalledTimes(1);
});
