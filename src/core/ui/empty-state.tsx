import Ionicons from '@expo/vector-icons/Ionicons';
import { View } from 'react-native';

import { useAppTheme } from '@/core/theme/theme-provider';

import { AppText } from './app-text';
import type { IconName } from './icon-name';

type Props = {
  icon: IconName;
  title: string;
  /** An explanation below the title, such as what will appear here. */
  text?: string;
};

/** The empty state of a whole screen. For an empty list, use `Vacio`. */
export function EmptyState({ icon, title, text }: Props) {
  const C = useAppTheme();
  return (
    <View style={styles.state} testID="empty">
      <Ionicons name={icon} size={44} color={C.muted} aria-hidden />
      <AppText kind="heading" style={styles.centred}>
        {title}
      </AppText>
      {!!text && (
        <AppText kind="muted" style={styles.centred}>
          {text}
        </AppText>
      )}
    </View>
  );
}

const styles = {
  state: { alignItems: 'center', gap: 8, paddingHorizontal: 32, paddingVertical: 64 },
  centred: { textAlign: 'center' },
} as const;
