import { Linking } from 'react-native';

import { getPref, setPref } from '@/core/api/storage';
import { askToConfirm } from '@/core/device/dialogs';

import { nativeCalls } from './native-calls';

const ASKED = 'asked_for_calls_when_locked';

/**
 * Tells the user once if Android hides incoming calls while the phone is locked, and offers to open
 * the setting.
 */
export async function askToShowWhenLocked(): Promise<void> {
  const native = nativeCalls();
  if (!native || native.mayShowWhenLocked() || (await getPref(ASKED))) return;
  // Don't ask during a call, because the dialog would cover it. The user is asked another time.
  if (native.hasCall()) return;
  const sure = await askToConfirm({
    title: 'Calls on a locked phone',
    message:
      'Android keeps incoming calls off your screen while the phone is locked. Allow full-screen notifications to see who calls.',
    action: 'Open settings',
    cancel: 'Not now',
  });
  await setPref(ASKED, 'yes');
  if (sure) await native.openLockedSetting().catch(() => Linking.openSettings());
}
