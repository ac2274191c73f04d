/*
 * Tells the user that data is still being gathered, beside a softly pulsing mark. One shared value
 * swings between 0 and 1, and both animated styles derive from it, so the halo and the spark can't
 * drift apart. The animation runs from mount to unmount without rendering the component again.
 */
import { useEffect } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  interpolate,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';

import { Icon } from '@/corvane/kit/icons/icon';
import { colors, radius, spacing } from '@/corvane/kit/theme/tokens';
import { text } from '@/corvane/kit/ui/styles';

/** A banner for a company whose online data the server is still collecting. */
export function OrinWorkingBanner() {
  const pulse = useSharedValue(0);
  useEffect(() => {
    // One swell from 0 to 1 in 900 ms, slow at both ends.
    const swell = withTiming(1, { duration: 900, easing: Easing.inOut(Easing.ease) });
    // -1 repeats without end and `true` plays every second run backwards, so a full pulse takes
    // 1800 ms and has no jump.
    pulse.set(withRepeat(swell, -1, true));
    // The repetition never ends by itself, so it has to be stopped on unmount.
    return () => cancelAnimation(pulse);
  }, [pulse]);
  // The halo grows as it fades: at 0.5 it has an opacity of 0.175 and a scale of 1.3, and at 1 it
  // is invisible.
  const halo = useAnimatedStyle(() => ({
    opacity: interpolate(pulse.get(), [0, 1], [0.35, 0]),
    transform: [{ scale: interpolate(pulse.get(), [0, 1], [1, 1.6]) }],
  }));
  // Runs against the halo: the spark is brightest when the halo is gone.
  const spark = useAnimatedStyle(() => ({ opacity: interpolate(pulse.get(), [0, 1], [0.5, 1]) }));

  return (
    <View style={styles.card}>
      <View style={styles.mark}>
        <Animated.View style={[styles.disc, halo]} />
        <View style={styles.disc}>
          <Animated.View style={spark}>
            <Icon name="sparkles" size={20} color={colors.onBrand} />
          </Animated.View>
        </View>
      </View>
      <View style={styles.texts}>
        <Text style={text.name}>Orin is on it ✨</Text>
        <Text style={text.muted}>
          She’s pulling all the info for this company — online profile, reviews, photos and
          contacts. Come back in a bit.
        </Text>
      </View>
    </View>
  );
}

/**
 * Both discs fill the 44-point `mark`, and a radius of 22 makes them circles. The halo is rendered
 * first and so lies behind the solid disc.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.lg,
    marginHorizontal: spacing.lg,
    marginBottom: spacing.md,
    padding: spacing.lg,
    borderRadius: radius.md,
    borderWidth: 1,
    borderColor: colors.borderSubtle,
    backgroundColor: colors.surface3,
  },
  mark: { width: 44, height: 44 },
  disc: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 22,
    backgroundColor: colors.brand,
  },
  texts: { flex: 1, minWidth: 0, gap: 2 },
});
