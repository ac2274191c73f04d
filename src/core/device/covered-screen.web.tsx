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
export const CoverableScreen = ({ children }: PropsWithChildren) => (
  <Coverable covered={!useIsFocused()}>{children}</Coverable>
);

type Props = PropsWithChildren<{ covered: boolean }>;

export const Coverable = ({ covered, children }: Props) => (
  <View style={[{ flex: 1 }, covered && ({ visibility: 'hidden' } as ViewStyle)]}>{children}</View>
);
