import { requireOptionalNativeModule } from 'expo';

type NativeCalls = {
  askForHeadsets: () => Promise<void>;
  hasCall: () => boolean;
  watchCall: () => void;
  leaveSpeaker: () => Promise<void>;
  /**
   * The user identity whose incoming calls this phone accepts. Empty for none, null if it was never
   * set.
   */
  getIdentity: () => string | null;
  setIdentity: (identity: string) => void;
  mayShowWhenLocked: () => boolean;
  openLockedSetting: () => Promise<void>;
};

/** The app's own native module for calls, from `modules/calls`. Null in a browser. */
export const nativeCalls = () => requireOptionalNativeModule<NativeCalls>('VelmoraCalls');

let attending = 0;

/** Marks incoming calls as shown by a screen, until the returned function is called. */
export function attendCalls(): () => void {
  attending += 1;
  return () => void (attending -= 1);
}

/** Whether the phone has a call, ringing or answered, that no screen shows. */
export const hasUnseenCall = (): boolean => attending === 0 && !!nativeCalls()?.hasCall();
