import Ionicons from '@expo/vector-icons/Ionicons';
import { View } from 'react-native';

import { useAppTheme } from '@/core/theme/theme-provider';

/** The check mark beside a member's name. */
export function Insignia({ verificado }: { verificado: boolean }) {
  const C = useAppTheme();
  return (
    <View role="img" aria-label={verificado ? 'Cuenta verificada' : 'Cuenta sin verificar'}>
      <Ionicons
        name="checkmark-circle"
        size={20}
        // White tells nothing on a white page.
        color={verificado ? '#36B876' : C.dark ? '#FFFFFF' : C.muted}
      />
    </View>
  );
}
