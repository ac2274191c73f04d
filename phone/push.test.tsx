import { waitFor } from '@testing-library/react-native';

import { answer } from './notifications';
import { address, openBusiness, shownText, tap } from './open-app';

jest.mock('expo-device', () => ({ isDevice: true }));

test('the phone of somebody of the staff gets notices, and a tap on one opens them', async () => {
  const { world } = await openBusiness('dana@example.com', '/business/orders');
  await waitFor(() =>
    expect([...world.devices.members.values()]).toMatchObject([{ email: 'dana@example.com' }]),
  );
  answer({ tipo: 'orden' });
  await waitFor(() => expect(address()).toBe('/notificaciones'));
});

test('staff answer a chat from its notice, and nothing typed there is lost', async () => {
  const server = await openBusiness('dana@example.com', '/business/orders');
  await waitFor(() => expect(server.world.devices.business.size).toBe(1));
  const notice = { type: 'chat_message', chat_type: 'group', chat_group_id: 62 };
  server.fail('POST', '/admin/chat/send-message', 500);
  answer(notice, 'reply', 'On my way');
  await waitFor(() => expect(shownText()).toMatch(/Your reply was not sent\s+On my way/));
  await tap('Try again');
  await waitFor(() =>
    expect(server.world.chat.messages.at(-1)).toMatchObject({
      message: 'On my way',
      chat_group_id: 62,
    }),
  );
  answer({ type: 'sms', from: '+13125550147' });
  await waitFor(() => expect(address()).toBe('/business/communications'));
});
