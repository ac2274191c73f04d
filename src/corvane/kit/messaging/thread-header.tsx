/*
 * Lays out a row of three parts: a back button, a picture with a title pill under it, and whatever
 * the caller passes as `right`. The two outer parts share the remaining width equally, so the
 * middle stays centred whatever they hold. The row and its sides take no touches themselves, so a
 * press on an empty spot reaches the messages that scroll beneath.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { titleInitials } from '@/corvane/kit/format/names';
import { Icon, type IconName } from '@/corvane/kit/icons/icon';
import { useGoBack } from '@/corvane/kit/navigation/use-go-back';
import { colors, fonts, spacing } from '@/corvane/kit/theme/tokens';
import { Avatar } from '@/corvane/kit/ui/avatar';
import { GlassSurface } from '@/corvane/kit/ui/glass-surface';
import { GlassCircleButton } from '@/corvane/kit/ui/glass-top-bar';
import { uiStyles } from '@/corvane/kit/ui/styles';

type Props = {
  title: string;
  /**
   * A picture wins over `icon`. With null, an empty string or nothing here, the icon is drawn if
   * there is one, and otherwise the avatar gets the initials of `title`.
   */
  image?: string | null;
  /** An icon to show instead of initials if there is no picture. */
  icon?: IconName;
  /** A second line below the title. */
  note?: ReactNode;
  /** The title's label for screen readers, if a press opens a profile. */
  label?: string;
  /**
   * Makes the middle part a button. Without it, the press is disabled and the role, the label and
   * the chevron are all left out, so screen readers don't announce an action that isn't there.
   */
  onPress?: () => void;
  /**
   * Its column is rendered even when this is empty, because it balances the back button's column.
   */
  right?: ReactNode;
};

/** The header of a `ThreadFrame`: the name and picture of the other person or the group. */
export function ThreadHeader({ title, image, icon, note, label, onPress, right }: Props) {
  // The bar starts at the very top of the screen, so its padding includes the inset: an inset of
  // 47 gives 53.
  const { top } = useSafeAreaInsets();
  const goBack = useGoBack('/messages');

  return (
    <View style={[styles.bar, { paddingTop: top + 6 }]}>
      <View style={styles.side}>
        <GlassCircleButton icon="chevron-back" size={23} label="Go back" onPress={goBack} />
      </View>
      <Pressable
        role={onPress && 'button'}
        aria-label={onPress && label}
        disabled={!onPress}
        style={({ pressed }) => [styles.middle, pressed && uiStyles.pressed]}
        onPress={onPress}
      >
        <View style={styles.picture}>
          {icon && !image ? (
            <Icon name={icon} size={24} color={colors.textSecondary} />
          ) : (
            <Avatar name={titleInitials(title)} imageUrl={image} size={50} />
          )}
        </View>
        <GlassSurface style={styles.pill}>
          <View style={styles.line}>
            <Text style={styles.title} role="heading" numberOfLines={1}>
              {title}
            </Text>
            {onPress && (
              <View style={styles.chevron}>
                <Icon name="chevron-forward" size={13} color={colors.textTertiary} />
              </View>
            )}
          </View>
          {note}
        </GlassSurface>
      </Pressable>
      <View style={[styles.side, styles.right]}>{right}</View>
    </View>
  );
}

/**
 * The pill's negative margin lets it overlap the 50 dp picture by 6. In a long title only the text
 * shrinks and is cut off; the chevron keeps its size.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    paddingHorizontal: 10,
    paddingBottom: 10,
    pointerEvents: 'box-none',
  },
  side: { flex: 1, flexDirection: 'row', pointerEvents: 'box-none' },
  right: { justifyContent: 'flex-end' },
  middle: { alignItems: 'center', maxWidth: 220 },
  picture: {
    width: 50,
    height: 50,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 25,
    backgroundColor: colors.surface3,
  },
  pill: {
    maxWidth: '100%',
    marginTop: -6,
    paddingVertical: 5,
    paddingHorizontal: spacing.md,
    borderRadius: 16,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: colors.border,
    alignItems: 'center',
  },
  line: { flexDirection: 'row', alignItems: 'center', gap: 3, maxWidth: '100%' },
  chevron: { flexShrink: 0 },
  title: {
    flexShrink: 1,
    fontFamily: fonts.semibold,
    fontSize: 14,
    lineHeight: 21,
    color: colors.text,
  },
});
