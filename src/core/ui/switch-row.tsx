import { use } from 'react';
import { Switch, View } from 'react-native';

import { useTextos } from '@/core/preferences/texts';
import { useAppTheme } from '@/core/theme/theme-provider';

import { AppText } from './app-text';
import { SavingContext } from './saving-context';

type Props = {
  label: string;
  /** Explains it, in a second line. */
  detail?: string;
  value: boolean;
  onChange: (value: boolean) => void;
  disabled?: boolean;
};

/** A yes or no. */
export function SwitchRow({ label, detail, value, onChange, disabled = false }: Props) {
  const C = useAppTheme();
  const textos = useTextos();
  const saving = use(SavingContext);
  const track = `${C.accent}80`;
  // Browsers take the colours of a switch that is on from these.
  const browserColors = { activeThumbColor: C.accent, activeTrackColor: track };
  return (
    <View style={styles.row}>
      <View style={styles.texts}>
        <AppText>{textos(label)}</AppText>
        {!!detail && <AppText kind="detail">{textos(detail)}</AppText>}
      </View>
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
  texts: { flex: 1, gap: 2 },
} as const;
