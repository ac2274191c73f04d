import { act, screen, waitFor } from '@testing-library/react-native';
import { router } from 'expo-router';
import { AppState } from 'react-native';

import { getWorkstationId } from '@/core/spaces/active-workstation';
import { sendQuickReplies } from '@/corvane/live/push/business-push';

import { answer, openWith, shown } from './notifications';
import { address, openApp, shownText, tap } from './open-app';

jest.mock('expo-device', () => ({ isDevice: true }));

const DANA = 'dana@example.com';

/** Waits until a notification has opened this screen of the business area, in this workstation. */
const opened = (route: string, space: number) =>
  waitFor(() => expect([address(), getWorkstationId()]).toEqual([`/business${route}`, space]));

test('staff open what a notification is about from wherever they are', async () => {
  openWith({ type: 'whatsapp' });
  const { world } = await openApp(DANA);
  await opened('/messages', 4);
  await waitFor(() => expect(world.devices.business.size).toBe(1));

  // The notification also closes a sheet that is open over the screen.
  const isDialing = () => screen.queryByText('Keypad') !== null;
  await tap('Open dialer');
  await waitFor(() => expect(isDialing()).toBe(true));
  answer({ type: 'report_ready' });
  await opened('/dashboard', 4);
  expect(isDialing()).toBe(false);
  // A notification for the screen that is already open doesn't open it a second time.
  await act(async () => answer({ type: 'report_ready' }));
  await act(async () => router.back());
  await opened('/messages', 4);
  answer({ type: 'contact_note', entity_id: 9, workstation_id: 5 });
  await opened('/contacts', 5);

  // This opens a screen of the members' area, from which the next notification has to return to the
  // business area.
  answer({ tipo: 'orden' });
  await waitFor(() => expect(address()).toBe('/notificaciones'));
  answer({ type: 'break_reminder', workstation_id: 5 });
  await opened('/time-tracking', 5);
});

test('who is not of the staff finds every notification in the list, also on a bad line', async () => {
  const server = await openApp('marta@example.com');
  const mend = server.answer('/admin/header-data', {}, 500);
  answer({ type: 'whatsapp' });
  await waitFor(() => expect(shownText()).toContain('Revisa tu conexión.'));
  mend();
  await tap('Reintentar');
  await waitFor(() => expect(address()).toBe('/notificaciones'));
});

test('staff answer from the notification itself, and nothing typed there is lost', async () => {
  sendQuickReplies();
  const server = await openApp(DANA);
  const { firmMessages, chat } = server.world;
  const sms = { type: 'sms', from: '+13125550147', company_number: '+13125550141' };
  server.fail('POST', '/admin/twilio/sms/send', 500);
  answer(sms, 'reply', 'On my way');
  await waitFor(() => expect(shownText()).toMatch(/Your reply was not sent\s+“On my way”/));
  await tap('Try again');
  await waitFor(() =>
    expect(firmMessages.entries.at(-1)).toMatchObject({ to: sms.from, body: 'On my way' }),
  );

  // In the background, the app can't ask whether to try again, so it shows a notification.
  AppState.currentState = 'background';
  server.fail('POST', '/admin/chat/send-message', 500);
  answer({ type: 'chat_message', chat_type: 'group', chat_group_id: 62 }, 'reply', 'Thanks');
  await waitFor(() => expect(shown).toHaveLength(1));
  AppState.currentState = 'active';
  const [{ data, body }] = shown as [{ data: Record<string, object>; body: string }];
  expect(body).not.toContain('Thanks');
  // An unsent reply by another user is ignored.
  answer({ ...data, unsent: { ...data.unsent, writer: '1' } });
  answer(data);
  await tap('Try again');
  await waitFor(() => expect(screen.queryByText(/Thanks/)).toBeNull());
  await waitFor(() => expect(chat.messages.at(-1)).toMatchObject({ message: 'Thanks' }));
});
