import { api, CHANGES_NOTHING } from '@/core/api/client';

import { push } from './push';

/** Whether this build can receive notifications at all. */
export const pushDisponible = !!push?.projectId;

/**
 * Registers this phone for the community's notifications. False if the build has none or the user
 * denies the permission.
 */
export async function activarPush(mayAsk = true): Promise<boolean> {
  if (!push || !pushDisponible) return false;
  await push.setChannel({ id: 'default', name: 'Velmora' });
  const allowed = (await push.isAllowed()) || (mayAsk && (await push.askToAllow()));
  if (!allowed) return false;
  const address = { token: await push.deviceToken() };
  await api.post('/taller/notificaciones/dispositivo', address, CHANGES_NOTHING);
  return true;
}
