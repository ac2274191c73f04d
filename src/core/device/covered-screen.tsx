import type { PropsWithChildren } from 'react';
import { View } from 'react-native';

/** For a stack's `screenOptions` and around each of its screens; the browser has more to do here. */
export const coveredScreens = {};
export const CoverableScreen = ({ children }: PropsWithChildren) => children;

type Props = PropsWithChildren<{ covered: boolean }>;

/** A view that another one may lie over. It keeps its place in long lists, and nobody can reach it. */
export const Coverable = ({ covered, children }: Props) => (
  <View style={{ flex: 1 }} aria-hidden={covered}>
    {children}
  </View>
);
