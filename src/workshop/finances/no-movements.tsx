import Ionicons from '@expo/vector-icons/Ionicons';
import { View } from 'react-native';

import { useAppTheme } from '@/core/theme/theme-provider';
import { AppText } from '@/core/ui/app-text';

import type { Kind } from './movements';

/** What stands in place of the movements when there are none. */
export function NoMovements({ kind }: { kind: Kind }) {
  const C = useAppTheme();
  const spent = kind === 'gastos';
  return (
    <View style={styles.state}>
      <Ionicons
        name={spent ? 'receipt-outline' : 'wallet-outline'}
        size={40}
        color={C.muted}
        aria-hidden
      />
      <AppText kind="heading">Sin movimientos</AppText>
      <AppText kind="muted" style={styles.text}>
        {spent
          ? 'Los gastos que registres aparecerán aquí.'
          : 'Los cobros registrados aparecerán aquí.'}
      </AppText>
    </View>
  );
}

const styles = {
  state: { alignItems: 'center', gap: 8, paddingHorizontal: 32, paddingVertical: 48 },
  text: { textAlign: 'center' },
} as const;
