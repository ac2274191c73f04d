/*
 * Draws a photo in a fixed frame, darkens it with a veil and moves a bright line up and down over
 * it. An effect drives one shared value, and an animated style turns that value into the line's
 * vertical offset. If reduced motion is on, the effect starts nothing and the line rests at its
 * starting place.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { Image } from 'expo-image';
import { useEffect } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  ReduceMotion,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';

import { useReducedMotion } from '@/core/device/use-reduced-motion';
import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';
import { AppText } from '@/core/ui/app-text';

/**
 * `WAY` is how far the line travels inside this height. The style starts it at (270 - 230) / 2 =
 * 20, so it moves between 20 and 250 and keeps about the same margin at both ends. Change the two
 * together, with `WAY` the smaller.
 */
const HEIGHT = 270;
const WAY = 230;
/**
 * The animation ignores the system's reduced-motion setting, because the component checks it
 * itself.
 */
const reduceMotion = ReduceMotion.Never;

/**
 * Shown while the server analyses the photos: the first photo, with a line that moves over it like
 * a scanner.
 */
export function AnalysisAnimation({ uri }: { uri: string }) {
  const { C, st } = useThemeStyles(styles);
  const still = useReducedMotion();
  const way = useSharedValue(0);
  useEffect(() => {
    // Compares with `false` exactly, so any other value, such as undefined, also keeps the line
    // still.
    if (still !== false) return;
    // One way takes 1.8 s, so down and back up takes 3.6 s.
    const down = withTiming(WAY, {
      duration: 1800,
      easing: Easing.inOut(Easing.quad),
      reduceMotion,
    });
    // The count of -1 repeats without end, and `true` reverses every second run, so the line
    // glides back instead of jumping to the top. `reduceMotion` is given to the timing and to the
    // repetition, as each has its own setting.
    way.set(withRepeat(down, -1, true, undefined, reduceMotion));
    // The repetition never ends by itself, so it has to be stopped on unmount or when the setting
    // changes.
    return () => cancelAnimation(way);
  }, [still, way]);
  // Moves the line by a transform, so the layout of the frame stays as it is.
  const motion = useAnimatedStyle(() => ({ transform: [{ translateY: way.get() }] }));

  return (
    <View style={st.waiting} accessibilityLiveRegion="polite">
      <View style={st.frame}>
        <Image source={uri} contentFit="contain" cachePolicy="memory" style={st.whole} />
        <View style={[st.whole, st.veil]} />
        <Animated.View style={[st.light, motion]} />
        <View style={st.badge}>
          <Ionicons name="sparkles" size={14} color={C.onAccent} aria-hidden />
          <Text style={st.badgeText}>IA trabajando</Text>
        </View>
      </View>
      <View style={st.words}>
        <AppText kind="title">Analizando tus partidas…</AppText>
        <AppText kind="muted">Preparando tu estimado</AppText>
      </View>
    </View>
  );
}

/**
 * `whole` stretches both the photo and the veil over the frame. The children are painted in order,
 * so the veil darkens the photo but not the line or the badge, and `overflow: 'hidden'` clips the
 * corners and the line's glow.
 */
const styles = (C: Tema) =>
  ({
    waiting: { gap: 20, paddingBottom: 24 },
    frame: {
      height: HEIGHT,
      overflow: 'hidden',
      borderRadius: 16,
      borderWidth: 1,
      borderColor: C.border,
      backgroundColor: C.card,
    },
    whole: StyleSheet.absoluteFill,
    veil: { backgroundColor: 'rgba(0, 0, 0, 0.2)' },
    light: {
      position: 'absolute',
      top: (HEIGHT - WAY) / 2,
      left: 12,
      right: 12,
      height: 2,
      borderRadius: 1,
      backgroundColor: C.accent,
      boxShadow: `0 0 14px 3px ${C.accent}`,
    },
    badge: {
      position: 'absolute',
      left: 12,
      bottom: 12,
      flexDirection: 'row',
      alignItems: 'center',
      gap: 6,
      paddingHorizontal: 10,
      paddingVertical: 6,
      borderRadius: 14,
      backgroundColor: C.accent,
    },
    badgeText: { fontSize: 13, fontWeight: '600', color: C.onAccent },
    words: { alignItems: 'center', gap: 4 },
  }) as const;
