/*
 * Lays out a label, an optional detail and a switch in a row. The caller holds the value, and the
 * switch is locked while the surrounding form is saving.
 */
import { use } from 'react';
import { StyleSheet, Switch, Text, View } from 'react-native';

import { SavingContext } from '@/core/ui/saving-context';
import { colors, spacing } from '@/corvane/kit/theme/tokens';

import { text } from '../styles';

type Props = {
  label: string;
  /**
   * An empty string counts as none. The check yields null then, since React Native doesn't accept
   * a bare string inside a `View`.
   */
  detail?: string;
  value: boolean;
  /**
   * Gets the new value, which the caller must pass back as `value` for the switch to stay there.
   */
  onChange: (value: boolean) => void;
  disabled?: boolean;
};

/** A switch with its label and an optional explanation. */
export function SwitchRow({ label, detail, value, onChange, disabled = false }: Props) {
  // Saving locks the switch but leaves the label as it is; only `disabled` mutes the label.
  const saving = use(SavingContext);
  return (
    <View style={styles.row}>
      <View style={styles.texts}>
        <Text style={[text.name, disabled && styles.off]}>{label}</Text>
        {detail ? <Text style={text.muted}>{detail}</Text> : null}
      </View>
      <Switch
        aria-label={label}
        value={value}
        disabled={disabled || saving}
        trackColor={{ false: colors.surface4, true: colors.textMuted }}
        thumbColor={value ? colors.brand : colors.textMuted}
        {...BROWSER_COLORS}
        onValueChange={onChange}
      />
    </View>
  );
}

/** Web-only props for the colours of a switch that is on. */
const BROWSER_COLORS = { activeThumbColor: colors.brand, activeTrackColor: colors.textMuted };

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.lg,
    minHeight: 56,
    marginBottom: spacing.md,
  },
  texts: { flex: 1, paddingVertical: spacing.sm },
  off: { color: colors.textMuted },
});
