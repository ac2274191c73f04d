import { requireOptionalNativeModule } from 'expo';
import { useEffect, useId } from 'react';

type KeepAwake = Record<'activate' | 'deactivate', (tag: string) => Promise<void>>;

/** The native module is part of every Expo build; null in the browser. */
const keepAwake = requireOptionalNativeModule<KeepAwake>('ExpoKeepAwake');

/** Keeps the screen on, for long tasks without touches that would stop if the phone slept. */
export function useKeepScreenOn(on: boolean): void {
  const tag = useId();
  useEffect(() => {
    if (!on || !keepAwake) return;
    // The call fails if Android has no current activity, and then there is no screen to keep on.
    const tell = (change: keyof KeepAwake) => void keepAwake[change](tag).catch(() => undefined);
    tell('activate');
    return () => tell('deactivate');
  }, [on, tag]);
}
