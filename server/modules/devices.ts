import type { Account, Api } from '../types';

export function seed() {
  return {
    /** Members' phones that get push messages: push token to account. */
    members: new Map<string, Account>(),
    /** The staff's phones that get push messages: device id to registration data. */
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
