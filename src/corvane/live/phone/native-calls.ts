import { requireOptionalNativeModule } from 'expo';

/** Our own native part of calls, under `modules/calls`. A browser has none. */
const nativeCalls = () =>
  requireOptionalNativeModule<{ askForHeadsets: () => Promise<void>; hasCall: () => boolean }>(
    'VelmoraCalls',
  );

/** Since Android 12 a call reaches a Bluetooth headset only with the person's leave. */
export const askForHeadsets = async (): Promise<void> => nativeCalls()?.askForHeadsets();

let attending = 0;

/** Says that incoming calls are shown from now on, until the returned function is called. */
export function attendCalls(): () => void {
  attending += 1;
  return () => void (attending -= 1);
}

/** Whether the phone has a call, ringing or answered, that no screen shows. */
export const hasUnseenCall = (): boolean => attending === 0 && !!nativeCalls()?.hasCall();
