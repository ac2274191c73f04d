import { requireOptionalNativeModule } from 'expo';

type NativeCalls = {
  askForHeadsets: () => Promise<void>;
  hasCall: () => boolean;
  watchCall: () => void;
  leaveSpeaker: () => Promise<void>;
  /** Empty for nobody, and null on a phone that was never told. */
  getIdentity: () => string | null;
  setIdentity: (identity: string) => void;
  mayShowWhenLocked: () => boolean;
  openLockedSetting: () => Promise<void>;
};

/** Our own native part of calls, under `modules/calls`. A browser has none. */
export const nativeCalls = () => requireOptionalNativeModule<NativeCalls>('VelmoraCalls');

let attending = 0;

/** Says that incoming calls are shown from now on, until the returned function is called. */
export function attendCalls(): () => void {
  attending += 1;
  return () => void (attending -= 1);
}

/** Whether the phone has a call, ringing or answered, that no screen shows. */
export const hasUnseenCall = (): boolean => attending === 0 && !!nativeCalls()?.hasCall();
