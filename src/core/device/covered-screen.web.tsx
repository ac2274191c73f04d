import { useIsFocused } from 'expo-router';
import type { PropsWithChildren } from 'react';
import { View, type ViewStyle } from 'react-native';

/**
 * In the browser a stack takes the screens below the top one out of the layout. Their lists then
 * measure rows without a height, so they draw every row and fetch every page. A screen under a
 * transparent one is left alone.
 */
export const coveredScreens = { presentation: 'transparentModal' } as const;

/** Hides a covered screen, which keeps its size and its place in long lists, as on the phone. */
export function CoverableScreen({ children }: PropsWithChildren) {
  const hidden = !useIsFocused() && ({ visibility: 'hidden' } as ViewStyle);
  return <View style={[{ flex: 1 }, hidden]}>{children}</View>;
}
