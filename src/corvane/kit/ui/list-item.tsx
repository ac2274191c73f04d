/*
 * Draws a list row with an optional icon, a title over a subtitle, and a right column for a short
 * text and a status badge. The values pass through `displayText` first, and the row leaves out the
 * subtitle or short text if the result is empty. Without `onPress`, the same `Pressable` is
 * disabled and has no button role.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { Icon, type IconName } from '@/corvane/kit/icons/icon';
import { colors, fonts, spacing } from '@/corvane/kit/theme/tokens';

import { displayText, type DisplayValue } from './display-text';
import { useSideMargins } from './side-margins';
import { StatusBadge } from './status-badge';
import { text, uiStyles } from './styles';

type Props = {
  title: DisplayValue;
  subtitle?: DisplayValue;
  /** A short text at the right, such as an amount or a date. */
  meta?: DisplayValue;
  /**
   * Only null and undefined leave out the badge. Any other value goes to `StatusBadge`, even an
   * empty string.
   */
  status?: DisplayValue;
  onPress?: () => void;
  icon?: IconName;
};

/** A row of a list, with a title, a subtitle and a status. For other content, use `ListCard`. */
export function ListItem({ title, subtitle, meta, status, onPress, icon }: Props) {
  // Converted before the layout, because the checks below need the final text: an empty one must
  // not leave a blank line or an empty right column.
  const subtitleText = displayText(subtitle);
  const metaText = displayText(meta);
  // Read here and not in the `style` callback, where a hook must not be called.
  const margins = useSideMargins();
  return (
    <Pressable
      role={onPress && 'button'}
      disabled={!onPress}
      style={({ pressed }) => [uiStyles.listCard, margins, pressed && uiStyles.pressed]}
      onPress={onPress}
    >
      {icon && (
        <View style={styles.iconBox}>
          <Icon name={icon} size={18} color={colors.brand} />
        </View>
      )}
      <View style={styles.texts}>
        <Text style={text.name} numberOfLines={1}>
          {displayText(title)}
        </Text>
        {subtitleText !== '' && (
          <Text style={text.muted} numberOfLines={1}>
            {subtitleText}
          </Text>
        )}
      </View>
      {(metaText !== '' || status != null) && (
        <View style={styles.right}>
          {metaText !== '' && (
            <Text style={styles.meta} numberOfLines={1}>
              {metaText}
            </Text>
          )}
          {status != null && <StatusBadge status={status} />}
        </View>
      )}
    </Pressable>
  );
}

/**
 * The right column takes at most 45% of the width, so a long text in it is cut off before it
 * crowds out the title. With 300 available, that is 135.
 */
const styles = StyleSheet.create({
  iconBox: {
    width: 36,
    height: 36,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    borderWidth: 1,
    borderColor: colors.borderSubtle,
    backgroundColor: colors.surface3,
  },
  texts: { flex: 1, minWidth: 0 },
  right: { maxWidth: '45%', alignItems: 'flex-end', gap: spacing.xs },
  meta: { fontFamily: fonts.medium, fontSize: 13, lineHeight: 19, color: colors.textSecondary },
});
