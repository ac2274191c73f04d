import { Pressable, Text, View } from 'react-native';

import { usePreferencias } from '@/core/preferences/use-preferences';
import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';

import type { FailureViewProps } from './error-boundary';
import { RetryMessage } from './states';

/** What stands in place of a broken screen or sheet of the members' half. */
export function FailureView({ onRetry, onClose }: FailureViewProps) {
  const { st } = useThemeStyles(styles);
  const { t } = usePreferencias();
  return (
    <View style={st.ground}>
      <RetryMessage
        texto={t('Algo salió mal aquí.', 'Something went wrong here.')}
        button={t('Reintentar', 'Retry')}
        onRetry={onRetry}
      />
      {onClose && (
        <Pressable role="button" style={st.close} onPress={onClose}>
          <Text style={st.closeText}>{t('Cerrar', 'Close')}</Text>
        </Pressable>
      )}
    </View>
  );
}

const styles = (C: Tema) =>
  ({
    ground: { flex: 1, justifyContent: 'center', backgroundColor: C.bg },
    close: { alignSelf: 'center', minHeight: 44, justifyContent: 'center', paddingHorizontal: 24 },
    closeText: { fontSize: 15, color: C.muted },
  }) as const;
