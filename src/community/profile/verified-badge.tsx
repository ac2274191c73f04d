import Ionicons from '@expo/vector-icons/Ionicons';
import { View } from 'react-native';

import { useAppTheme } from '@/core/theme/theme-provider';

/** The check mark beside a member's name: green if the account is verified. */
export function VerifiedBadge({ verified }: { verified: boolean }) {
  const C = useAppTheme();
  return (
    <View role="img" aria-label={verified ? 'Cuenta verificada' : 'Cuenta sin verificar'}>
      <Ionicons
        name="checkmark-circle"
        size={20}
        // An unverified account's check mark is white. In a light theme that would be invisible.
        color={verified ? '#36B876' : C.dark ? '#FFFFFF' : C.muted}
      />
    </View>
  );
}
