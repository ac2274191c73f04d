import type { Account, Api } from '../types';

export function seed() {
  return {
    /** The phones that get push messages, by their token. */
    members: new Map<string, Account>(),
    /** Where notifications for business staff go, by device. */
    business: new Map<string, Record<string, unknown>>(),
  };
}

export function paths(api: Api) {
  api.post('/taller/notificaciones/dispositivo', (c) => {
    c.get('world').devices.members.set(c.get('body').token, c.get('account'));
    return c.json({ success: true });
  });

  api.post('/admin/register-device-token', (c) => {
    const device = c.get('body');
    c.get('world').devices.business.set(device.device_id, device);
    return c.json({ success: true });
  });
}
