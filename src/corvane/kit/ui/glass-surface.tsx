import { BlurView } from 'expo-blur';
import type { PropsWithChildren } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

type Props = PropsWithChildren<{
  style?: StyleProp<ViewStyle>;
  /** How much white lies over the dark. */
  sheen?: number;
}>;

/**
 * A translucent panel: a blur in a browser, a dark veil on Android. A blur costs too much there,
 * since panels stand on scrolling screens, several at a time. Its ground is dark by itself, or what
 * passes beneath would be read through it.
 */
export function GlassSurface({ style, children, sheen = 0.06 }: Props) {
  return (
    <View style={[styles.ground, style, styles.clip]}>
      <BlurView tint="dark" intensity={60} style={[StyleSheet.absoluteFill, styles.layer]} />
      <View
        style={[
          StyleSheet.absoluteFill,
          styles.layer,
          { backgroundColor: `rgba(255,255,255,${sheen})` },
        ]}
      />
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  ground: { backgroundColor: 'rgba(20,20,20,0.9)' },
  clip: { overflow: 'hidden' },
  // Browsers paint icons below positioned layers that have no place of their own.
  layer: { zIndex: -1, pointerEvents: 'none' },
});
