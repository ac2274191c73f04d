import Ionicons from '@expo/vector-icons/Ionicons';
import { View } from 'react-native';

import { useAppTheme } from '@/core/theme/theme-provider';

import { AppText } from './app-text';
import type { IconName } from './icon-name';

type Props = {
  icon: IconName;
  title: string;
  /** What would stand here. */
  text?: string;
};

/** What stands in place of a whole screen's content while there is none. A list has `Vacio`. */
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
