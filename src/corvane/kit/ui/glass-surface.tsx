import { BlurView } from 'expo-blur';
import type { PropsWithChildren } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

type Props = PropsWithChildren<{
  style?: StyleProp<ViewStyle>;
  /** The opacity of the white layer over the dark background, from 0 to 1. */
  sheen?: number;
}>;

/**
 * A translucent panel. In a browser it blurs what is beneath it. On Android it doesn't, since
 * several blurs on a scrolling screen are too slow; there, the dark background alone has to hide
 * text beneath the panel.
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
  // Without a negative `zIndex`, browsers paint these layers over the panel's icons.
  layer: { zIndex: -1, pointerEvents: 'none' },
});
