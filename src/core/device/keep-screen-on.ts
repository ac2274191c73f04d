import { requireOptionalNativeModule } from 'expo';
import { useEffect, useId } from 'react';

type KeepAwake = Record<'activate' | 'deactivate', (tag: string) => Promise<void>>;

/** Every app that is built with Expo has it. A browser does without. */
const keepAwake = requireOptionalNativeModule<KeepAwake>('ExpoKeepAwake');

/** For what takes long without a touch, and would end when the phone goes to sleep. */
export function useKeepScreenOn(on: boolean): void {
  const tag = useId();
  useEffect(() => {
    if (!on || !keepAwake) return;
    // Without an activity there is no screen to keep on.
    const tell = (change: keyof KeepAwake) => void keepAwake[change](tag).catch(() => undefined);
    tell('activate');
    return () => tell('deactivate');
  }, [on, tag]);
}
