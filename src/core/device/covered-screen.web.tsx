import { useIsFocused } from 'expo-router';
import type { PropsWithChildren } from 'react';
import { View, type ViewStyle } from 'react-native';

/**
 * In the browser a stack removes covered screens from the layout. Their lists then measure rows as
 * zero height, render every row and fetch every page. A transparent presentation prevents that.
 */
export const coveredScreens = { presentation: 'transparentModal' } as const;

/** Hides a covered screen while it keeps its size and scroll position, as on the phone. */
export const CoverableScreen = ({ children }: PropsWithChildren) => (
  <Coverable covered={!useIsFocused()}>{children}</Coverable>
);

type Props = PropsWithChildren<{ covered: boolean }>;

export const Coverable = ({ covered, children }: Props) => (
  <View style={[{ flex: 1 }, covered && ({ visibility: 'hidden' } as ViewStyle)]}>{children}</View>
);
