/*
 * Shows a short text and a small icon as one pressable link. Inside the component the `text` prop
 * is called `value`, because `text` is already the imported set of text styles.
 */
import { Pressable, StyleSheet, Text } from 'react-native';

import { Icon, type IconName } from '@/corvane/kit/icons/icon';
import { colors, spacing } from '@/corvane/kit/theme/tokens';

import { text, uiStyles } from './styles';

type Props = {
  /**
   * Screen readers read `label` in place of this text, so the label should contain whatever
   * matters in it.
   */
  text: string;
  /** The link's label for screen readers. */
  label: string;
  icon?: IconName;
  onPress: () => void;
};

/** A link as the value of a `FieldRow`. */
export const LinkValue = ({ text: value, label, icon = 'chevron-forward', onPress }: Props) => (
  <Pressable
    role="link"
    aria-label={label}
    hitSlop={10}
    style={({ pressed }) => [styles.link, pressed && uiStyles.pressed]}
    onPress={onPress}
  >
    <Text style={text.smallName}>{value}</Text>
    <Icon name={icon} size={16} color={colors.textMuted} />
  </Pressable>
);

const styles = StyleSheet.create({
  link: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
});
