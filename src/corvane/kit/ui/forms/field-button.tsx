import { use } from 'react';
import { Keyboard, Pressable, StyleSheet, Text } from 'react-native';

import { SavingContext } from '@/core/ui/saving-context';
import { Icon, type IconName } from '@/corvane/kit/icons/icon';
import { colors, spacing } from '@/corvane/kit/theme/tokens';

import { uiStyles } from '../styles';
import { boxStyles } from './box-style';

type Props = {
  /** What a screen reader calls the field. */
  label?: string;
  /** What was chosen. Without it the placeholder shows. */
  text?: string | null;
  placeholder: string;
  icon?: IconName;
  onPress: () => void;
};

/** A field that one doesn't type in: it opens something to choose from. It stands in a `FormField`. */
export function FieldButton({ label, text, placeholder, icon, onPress }: Props) {
  const saving = use(SavingContext);
  const shown = text || placeholder;
  return (
    <Pressable
      role="button"
      aria-label={label ? `${label}: ${shown}` : shown}
      disabled={saving}
      style={({ pressed }) => [
        boxStyles.box,
        styles.row,
        pressed && uiStyles.pressed,
        saving && boxStyles.saving,
      ]}
      onPress={() => {
        // It would lie over what opens.
        Keyboard.dismiss();
        onPress();
      }}
    >
      {icon && <Icon name={icon} size={18} color={colors.textMuted} />}
      <Text style={[boxStyles.text, styles.text, !text && styles.placeholder]} numberOfLines={1}>
        {shown}
      </Text>
      <Icon name="chevron-down" size={16} color={colors.textMuted} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  text: { flex: 1 },
  placeholder: { color: colors.placeholder },
});
