/*
 * Draws a centred icon tile with a title and a hint, purely from its props.
 */
import { StyleSheet, Text, View } from 'react-native';

import { Icon, type IconName } from '@/corvane/kit/icons/icon';
import { colors, radius, spacing } from '@/corvane/kit/theme/tokens';
import { text, uiStyles } from '@/corvane/kit/ui/styles';

/**
 * The text prop is renamed to hint when it is unpacked, because text is also the imported style
 * object that the title uses.
 */
type Props = { icon: IconName; title: string; text: string };

/** The placeholder for an empty section of a company's profile, with a hint on how to fill it. */
export const EmptyState = ({ icon, title, text: hint }: Props) => (
  <View style={[uiStyles.centred, styles.box]} testID="empty">
    <View style={styles.tile}>
      <Icon name={icon} size={26} color={colors.textSecondary} />
    </View>
    <Text style={text.heading}>{title}</Text>
    <Text style={uiStyles.centredText}>{hint}</Text>
  </View>
);

/**
 * The box follows the shared centred style in the style array, so its flexGrow of 0 wins and the
 * placeholder takes only the height it needs.
 */
const styles = StyleSheet.create({
  box: { flexGrow: 0, gap: spacing.sm, paddingVertical: spacing.xxl },
  tile: {
    width: 56,
    height: 56,
    marginBottom: spacing.sm,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.md,
    borderWidth: 1,
    borderColor: colors.borderSubtle,
    backgroundColor: colors.surface2,
  },
});
