import { View } from 'react-native';

import { usePreferencias } from '@/core/preferences/use-preferences';
import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';

import { Button } from './button';
import { RetryMessage } from './states';

export type FailureViewProps = {
  /** Refetches, and renders the crashed part again. */
  onRetry: () => Promise<unknown>;
  /** Closes the crashed view. Only set for a view that covers others, such as a sheet. */
  onClose?: () => void;
};

/** The fallback for a crashed screen or sheet in the community and the workshop. */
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
      {onClose && <Button kind="quiet" title={t('Cerrar', 'Close')} onPress={onClose} />}
    </View>
  );
}

const styles = (C: Tema) =>
  ({
    ground: { flex: 1, justifyContent: 'center', backgroundColor: C.bg },
  }) as const;
