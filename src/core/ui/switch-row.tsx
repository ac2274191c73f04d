/*
 * Draws a translated label beside a switch that the parent controls. A change goes out through
 * `onChange`, and the switch follows the `value` that comes back.
 */
import { use } from 'react';
import { Switch, View } from 'react-native';

import { useTextos } from '@/core/preferences/texts';
import { useAppTheme } from '@/core/theme/theme-provider';

import { AppText } from './app-text';
import { SavingContext } from './saving-context';

type Props = {
  label: string;
  value: boolean;
  onChange: (value: boolean) => void;
  disabled?: boolean;
};

/** A row with a label and an on/off switch. */
export function SwitchRow({ label, value, onChange, disabled = false }: Props) {
  const C = useAppTheme();
  const textos = useTextos();
  // A form that is being saved disables the switch, even if `disabled` is false.
  const saving = use(SavingContext);
  // Appends an alpha of 80 in hex, about half opaque: "#112233" becomes "#11223380". This needs an
  // accent written as six hex digits.
  const track = `${C.accent}80`;
  // In browsers, these props set the colours of a switch that is on.
  const browserColors = { activeThumbColor: C.accent, activeTrackColor: track };
  return (
    <View style={styles.row}>
      <AppText style={styles.label}>{textos(label)}</AppText>
      <Switch
        aria-label={textos(label)}
        value={value}
        disabled={disabled || saving}
        trackColor={{ false: C.border, true: track }}
        thumbColor={value ? C.accent : C.muted}
        {...browserColors}
        onValueChange={onChange}
      />
    </View>
  );
}

const styles = {
  row: { flexDirection: 'row', alignItems: 'center', gap: 16, minHeight: 44 },
  label: { flex: 1 },
} as const;
