import { requireOptionalNativeModule } from 'expo';

type NativeCalls = {
  askForHeadsets: () => Promise<void>;
  hasCall: () => boolean;
  restoreSound: () => Promise<void>;
};

/** Our own native part of calls, under `modules/calls`. A browser has none. */
const nativeCalls = () => requireOptionalNativeModule<NativeCalls>('VelmoraCalls');

/** Since Android 12 a call reaches a Bluetooth headset only with the person's leave. */
export const askForHeadsets = async (): Promise<void> => nativeCalls()?.askForHeadsets();

/** For the call that goes on after another one was declined. */
export const restoreSound = async (): Promise<void> => nativeCalls()?.restoreSound();

let attending = 0;

/** Says that incoming calls are shown from now on, until the returned function is called. */
export function attendCalls(): () => void {
  attending += 1;
  return () => void (attending -= 1);
}

/** Whether the phone has a call, ringing or answered, that no screen shows. */
export const hasUnseenCall = (): boolean => attending === 0 && !!nativeCalls()?.hasCall();
