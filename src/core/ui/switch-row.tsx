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
  // Browsers take the colours of a switch that is on from these.
  const browserColors = { activeThumbColor: C.onAccent, activeTrackColor: C.accent };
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
        trackColor={{ false: C.border, true: C.accent }}
        thumbColor={value ? C.onAccent : C.muted}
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
