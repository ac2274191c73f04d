/*
 * Draws a header bar that floats over a screen, with a round glass back button, a centred title
 * and room for more buttons. The bar is absolutely positioned, so it takes no space in the layout,
 * and a screen has to pad its own content by the height that the hook returns. Hook and bar both
 * start from the top safe-area inset, which keeps them in step on devices with different status
 * bars.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Icon, type IconName } from '@/corvane/kit/icons/icon';
import { useGoBack } from '@/corvane/kit/navigation/use-go-back';
import { colors, spacing } from '@/corvane/kit/theme/tokens';

import { GlassSurface } from './glass-surface';
import { text, uiStyles } from './styles';
import { TopFade } from './top-fade';

/**
 * The space that a screen leaves free above its content for the status bar and the `GlassTopBar`,
 * in dp.
 */
export function useGlassTopBarHeight(): number {
  // Has to change along with the bar's top padding and circle size. With an inset of 24, the
  // circles span 30 to 68, and the content starts at 76.
  return useSafeAreaInsets().top + 52;
}

type Props = { title?: string; right?: ReactNode; onBack?: () => void };

/** The header of a profile. It floats over the content, which fades out beneath it. */
export function GlassTopBar({ title, right, onBack }: Props) {
  const { top } = useSafeAreaInsets();
  // Called even if `onBack` replaces its result, since a hook must run on every render.
  const goBack = useGoBack();
  return (
    <View style={[styles.bar, { paddingTop: top + 6 }]}>
      <TopFade />
      <GlassCircleButton icon="chevron-back" size={23} label="Go back" onPress={onBack ?? goBack} />
      <Text style={[text.heading, styles.title]} role="heading" numberOfLines={1}>
        {title ?? ''}
      </Text>
      <View style={styles.right}>{right}</View>
    </View>
  );
}

type ButtonProps = {
  icon: IconName;
  onPress: () => void;
  /** The button's label for screen readers. */
  label: string;
  size?: number;
};

export function GlassCircleButton({ icon, onPress, label, size = 20 }: ButtonProps) {
  return (
    <Pressable
      role="button"
      aria-label={label}
      hitSlop={8}
      style={({ pressed }) => pressed && uiStyles.pressed}
      onPress={onPress}
    >
      <GlassSurface style={styles.circle}>
        <Icon name={icon} size={size} color={colors.text} />
      </GlassSurface>
    </Pressable>
  );
}

/**
 * With `box-none`, the empty parts of the bar let touches through to the content, while the
 * buttons still get theirs. The right side is at least 38 wide, like the back button, so the title
 * stays centred without `right`.
 */
const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    zIndex: 10,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    paddingHorizontal: 10,
    paddingBottom: 10,
    pointerEvents: 'box-none',
  },
  title: { flex: 1, textAlign: 'center', pointerEvents: 'none' },
  right: {
    flexDirection: 'row',
    justifyContent: 'flex-end',
    gap: spacing.sm,
    minWidth: 38,
    pointerEvents: 'box-none',
  },
  circle: {
    width: 38,
    height: 38,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 19,
  },
});
