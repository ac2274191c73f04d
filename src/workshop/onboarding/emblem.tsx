/*
 * Draws an illustration out of plain views and icons: a pulsing ring, an icon in its centre and
 * four tiles that spring up around it. The reduced-motion setting is read once at the top and
 * handed down as `still`, and the moving parts wait until it is known. Each of them keeps a shared
 * value that its effect drives from 0 towards 1, and its animated style turns that value into
 * opacity and transforms, so the motion needs no re-rendering.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { useEffect } from 'react';
import { View } from 'react-native';
import Animated, {
  interpolate,
  ReduceMotion,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withRepeat,
  withSpring,
  withTiming,
} from 'react-native-reanimated';

import { useReducedMotion } from '@/core/device/use-reduced-motion';
import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';
import type { IconName } from '@/core/ui/icon-name';

type TileProps = { icon: IconName; left: number; top: number };

/**
 * Offsets of the tiles' top left corners within the 270 by 260 box; a 52 wide tile at left 202
 * ends at 254. The order here is the order of appearance, at 0, 220, 440 and 660 ms. The icon
 * names also serve as React keys, so they must differ.
 */
const TILES: TileProps[] = [
  { icon: 'people-outline', left: 10, top: 28 },
  { icon: 'document-text-outline', left: 202, top: 28 },
  { icon: 'calendar-outline', left: 10, top: 174 },
  { icon: 'hammer-outline', left: 202, top: 174 },
];

/**
 * The animations ignore the system's reduced-motion setting, because the component checks it
 * itself.
 */
const reduceMotion = ReduceMotion.Never;

/**
 * The animated illustration of the setup: icons appear around a shop, or around a check mark once
 * the setup is finished.
 */
export function Nacimiento({ finished = false }: { finished?: boolean }) {
  const { C, st } = useThemeStyles(styles);
  const still = useReducedMotion();
  return (
    <View
      style={st.emblem}
      role="img"
      aria-label={finished ? 'Negocio listo' : 'Preparando tu negocio'}
    >
      <Ring still={still} />
      <View style={st.middle}>
        <Ionicons name={finished ? 'checkmark' : 'storefront-outline'} size={64} color={C.accent} />
      </View>
      {TILES.map((tile, i) => (
        <Tile key={tile.icon} {...tile} delay={i * 220} still={still} />
      ))}
    </View>
  );
}

function Ring({ still }: { still?: boolean }) {
  const { st } = useThemeStyles(styles);
  const halo = useSharedValue(0);
  useEffect(() => {
    // An undefined `still` also ends here, so the ring rests at 0 (opacity 0.12, scale 0.92) both
    // with reduced motion and while the setting is unknown.
    if (still !== false) return;
    const breath = withTiming(1, { duration: 1300, reduceMotion });
    // -1 repeats without end, and `true` plays every second run backwards, so the ring swells for
    // 1300 ms and shrinks for 1300 ms instead of jumping back.
    halo.set(withRepeat(breath, -1, true, undefined, reduceMotion));
  }, [still, halo]);
  const motion = useAnimatedStyle(() => ({
    opacity: interpolate(halo.get(), [0, 1], [0.12, 0.35]),
    transform: [{ scale: interpolate(halo.get(), [0, 1], [0.92, 1.08]) }],
  }));
  return <Animated.View style={[st.ring, motion]} />;
}

function Tile({ icon, left, top, delay, still }: TileProps & { delay: number; still?: boolean }) {
  const { C, st } = useThemeStyles(styles);
  const shown = useSharedValue(0);
  useEffect(() => {
    // The tile stays invisible until the setting is known. Starting earlier could show a movement
    // that the user has turned off.
    if (still === undefined) return;
    const spring = withSpring(1, { stiffness: 230, damping: 22, mass: 1, reduceMotion });
    // With reduced motion the tile appears at once, without its delay. Otherwise the spring
    // overshoots 1 slightly before it settles, because a damping of 22 is below the critical value
    // of about 30 for this stiffness.
    shown.set(still ? 1 : withDelay(delay, spring, reduceMotion));
  }, [still, delay, shown]);
  // At 0.5 the tile is half opaque, half its size and 11 below its final place.
  const motion = useAnimatedStyle(() => ({
    opacity: shown.get(),
    transform: [{ translateY: 22 * (1 - shown.get()) }, { scale: shown.get() }],
  }));
  return (
    <Animated.View style={[st.tile, { left, top }, motion]}>
      <Ionicons name={icon} size={22} color={C.accent} />
    </Animated.View>
  );
}

/**
 * The ring is out of the layout flow but still centred by `emblem`. Its radius is half its width,
 * which makes it a circle, and at the largest scale it measures about 242, within the height of
 * 260.
 */
const styles = (C: Tema) =>
  ({
    emblem: { width: 270, height: 260, alignItems: 'center', justifyContent: 'center' },
    ring: {
      position: 'absolute',
      width: 224,
      height: 224,
      borderRadius: 112,
      borderWidth: 2,
      borderColor: C.accent,
    },
    middle: {
      width: 130,
      height: 130,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: 36,
      borderWidth: 1,
      borderColor: C.accent,
      backgroundColor: C.accentSoft,
    },
    tile: {
      position: 'absolute',
      width: 52,
      height: 52,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: 16,
      borderWidth: 1,
      borderColor: C.border,
      backgroundColor: C.card,
    },
  }) as const;
