import { useIsFocused } from 'expo-router';
import { createContext, use, type PropsWithChildren } from 'react';

import { useForeground } from '@/core/device/foreground';

/** Whether people can see this screen. What stands beside the screens is always there. */
const InFrontContext = createContext(true);

export const useInFront = (): boolean => use(InFrontContext);

/** The same, whether or not the app itself is left. */
const FocusedContext = createContext(true);

export const useFocusedScreen = (): boolean => use(FocusedContext);

type Props = PropsWithChildren<{
  /** Something that was opened from the screen lies over it. */
  covered?: boolean;
}>;

/** Stands around each screen, so that all in it learn from one place whether it is looked at. */
export function InFrontProvider({ covered = false, children }: Props) {
  const focused = useIsFocused();
  const foreground = useForeground();
  return (
    <FocusedContext value={focused}>
      <InFrontContext value={focused && foreground && !covered}>{children}</InFrontContext>
    </FocusedContext>
  );
}
