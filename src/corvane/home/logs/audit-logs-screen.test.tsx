/*
 * Tests how the audit log screen reacts to a series of answers, from a first failure to a refusal.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { RefreshControl } from 'react-native';

import { pass, renderScreen } from '@/core/shell/testing';

import { AuditLogsScreen } from './audit-logs-screen';

test('entries stay when they can’t be read again, and go when they may not be read any more', async () => {
  // One answer per request, in this order: the first load fails, Retry succeeds, a refresh fails,
  // and a last refresh is refused. The 403 doesn't count as a failure, so it empties the list.
  const answers = [500, { data: { data: [{ id: 1, description: 'Nightly backup' }] } }, 500, 403];
  await renderScreen(<AuditLogsScreen />, {
    answers: { 'admin/audit-logs': () => answers.shift() },
  });
  fireEvent.press(await screen.findByText('Retry'));
  expect(await screen.findByText('Nightly backup')).toBeOnTheScreen();

  const refresh = async () => {
    fireEvent(screen.UNSAFE_getByType(RefreshControl), 'refresh');
    await pass(50);
  };
  await refresh();
  expect(screen.getByText('Nightly backup')).toBeOnTheScreen();
  expect(screen.queryByText('Retry')).toBeNull();
  await refresh();
  expect(screen.getByText('Admin access required')).toBeOnTheScreen();
});
