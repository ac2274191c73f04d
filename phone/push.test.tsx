import { waitFor } from '@testing-library/react-native';

import { answer } from './notifications';
import { address, openBusiness } from './open-app';

test('the phone of somebody of the staff gets notices, and a tap on one opens them', async () => {
  const { world } = await openBusiness('dana@example.com', '/business/orders');
  await waitFor(() =>
    expect([...world.devices.members.values()]).toMatchObject([{ email: 'dana@example.com' }]),
  );
  answer({ tipo: 'orden' });
  await waitFor(() => expect(address()).toBe('/notificaciones'));
});
