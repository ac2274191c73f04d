import { Pressable, StyleSheet, Text, View } from 'react-native';

import { Icon, type IconName } from '@/corvane/kit/icons/icon';
import { colors, fonts, spacing } from '@/corvane/kit/theme/tokens';

import { uiStyles } from './styles';

export type CardFact = {
  icon: IconName;
  text: string;
  iconSize?: number;
  onPress?: () => void;
};

/** A fact such as a phone number, with an icon that shows what it is. */
export function FactRow({ icon, text, iconSize = 14, onPress }: CardFact) {
  const content = (
    <>
      <View style={styles.icon}>
        <Icon name={icon} size={iconSize} color={colors.textMuted} />
      </View>
      <Text style={styles.text} numberOfLines={2}>
        {text}
      </Text>
    </>
  );
  if (!onPress) return <View style={styles.row}>{content}</View>;
  return (
    <Pressable
      role="button"
      style={({ pressed }) => [styles.row, styles.tappable, pressed && uiStyles.pressed]}
      onPress={onPress}
    >
      {content}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: spacing.sm },
  // Makes the row high enough for a finger, so that nobody taps the phone number instead of the
  // email address.
  tappable: { paddingVertical: spacing.sm, marginVertical: -spacing.sm },
  icon: { width: 16, height: 20, alignItems: 'center', justifyContent: 'center' },
  text: {
    flex: 1,
    minWidth: 0,
    fontFamily: fonts.regular,
    fontSize: 13,
    lineHeight: 20,
    color: colors.textSecondary,
  },
});
