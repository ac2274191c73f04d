import type { PropsWithChildren } from 'react';
import { View } from 'react-native';

/**
 * A stack's `screenOptions` and screen wrapper. Both do nothing on the phone; see the web version.
 */
export const coveredScreens = {};
export const CoverableScreen = ({ children }: PropsWithChildren) => children;

type Props = PropsWithChildren<{ covered: boolean }>;

/**
 * A view that another may cover. While covered it keeps its scroll position and is hidden from
 * screen readers.
 */
export const Coverable = ({ covered, children }: Props) => (
  <View style={{ flex: 1 }} aria-hidden={covered}>
    {children}
  </View>
);
