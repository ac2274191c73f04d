import { StyleSheet, Text, TextInput, View } from 'react-native';

import { colors, fonts, spacing } from '@/corvane/kit/theme/tokens';

type Props = { value: string; onChangeText: (text: string) => void };

/** The field for the recipient's phone number in a new message. */
export const NewMessageTo = ({ value, onChangeText }: Props) => (
  <View style={styles.row}>
    <Text style={styles.label}>To</Text>
    <TextInput
      aria-label="To"
      // eslint-disable-next-line no-restricted-syntax -- `autoFocus` fails only in sheets
      autoFocus
      inputMode="tel"
      placeholder="+1 555 123 4567"
      placeholderTextColor={colors.placeholder}
      value={value}
      onChangeText={onChangeText}
      style={styles.input}
    />
  </View>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    minHeight: 48,
    paddingHorizontal: spacing.lg,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: colors.borderSubtle,
    backgroundColor: colors.surface1,
  },
  label: { fontFamily: fonts.regular, fontSize: 14, lineHeight: 21, color: colors.textMuted },
  input: {
    flex: 1,
    minHeight: 44,
    outlineStyle: 'solid',
    outlineWidth: 0,
    fontFamily: fonts.regular,
    fontSize: 16,
    color: colors.text,
  },
});
