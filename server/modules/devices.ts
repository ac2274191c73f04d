import type { Hono } from 'hono';

import type { Env } from '../stand-in';
import type { Account } from './accounts';

export function seed() {
  return {
    /** The phones that get push messages, by their token. */
    devices: new Map<string, Account>(),
    /** Where notices for business staff go, by device. */
    businessDevices: new Map<string, Record<string, unknown>>(),
  };
}

export function paths(api: Hono<Env>) {
  api.post('/taller/notificaciones/dispositivo', (c) => {
    c.get('world').devices.set(c.get('body').token, c.get('account'));
    return c.json({ success: true });
  });

  api.post('/admin/register-device-token', (c) => {
    const device = c.get('body');
    c.get('world').businessDevices.set(device.device_id, device);
    return c.json({ success: true });
  });
}
