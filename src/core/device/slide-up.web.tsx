import type { PropsWithChildren } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

type Props = PropsWithChildren<{ style?: StyleProp<ViewStyle> }>;

const reducedMotion = globalThis.matchMedia?.('(prefers-reduced-motion: reduce)');

/**
 * Uses a CSS animation: in the browser the phone's animation hides the panel briefly, which breaks
 * autofocus.
 */
export const SlideUp = ({ style, children }: Props) => (
  <View testID="slide-up" style={[style, !reducedMotion?.matches && st.rising]}>
    {children}
  </View>
);

const st = StyleSheet.create({
  rising: {
    animationDuration: '250ms',
    animationTimingFunction: 'ease-out',
    animationKeyframes: { from: { transform: 'translateY(100%)' }, to: { transform: 'none' } },
  } as ViewStyle,
});
