import { useIsFocused } from 'expo-router';
import { createContext, use, type PropsWithChildren } from 'react';

import { useForeground } from '@/core/device/foreground';

/** Whether the user can see this screen. Always true outside the screens. */
const InFrontContext = createContext(true);

export const useInFront = (): boolean => use(InFrontContext);

/**
 * Whether this screen is the focused one in the navigation, even if a sheet covers it or the app is
 * in the background.
 */
const FocusedContext = createContext(true);

export const useFocusedScreen = (): boolean => use(FocusedContext);

type Props = PropsWithChildren<{
  /** Whether the screen is covered by something that was opened from it. */
  covered?: boolean;
}>;

/** Wraps each screen, and provides `useInFront` and `useFocusedScreen` to its content. */
export function InFrontProvider({ covered = false, children }: Props) {
  const focused = useIsFocused();
  const foreground = useForeground();
  return (
    <FocusedContext value={focused}>
      <InFrontContext value={focused && foreground && !covered}>{children}</InFrontContext>
    </FocusedContext>
  );
}
