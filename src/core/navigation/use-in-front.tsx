import { useIsFocused } from 'expo-router';
import { createContext, use, type PropsWithChildren } from 'react';

import { useForeground } from '@/core/device/foreground';

/** Whether people can see this screen. */
const InFrontContext = createContext(true);

export const useInFront = (): boolean => use(InFrontContext);

/** Stands around each screen, so that all in it learn from one place whether it is looked at. */
export function InFrontProvider({ children }: PropsWithChildren) {
  const focused = useIsFocused();
  const foreground = useForeground();
  return <InFrontContext value={focused && foreground}>{children}</InFrontContext>;
}
