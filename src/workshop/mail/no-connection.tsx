import { View } from 'react-native';

import { isUnanswered } from '@/core/api/errors';
import { AppText } from '@/core/ui/app-text';
import { Button } from '@/core/ui/button';
import { Card } from '@/core/ui/card';
import { useOneAtATime } from '@/core/ui/use-one-at-a-time';

type Props = { failure: unknown; onRetry: () => Promise<unknown> };

/** Stands in place of an inbox that could not be read. */
export function NoConnection({ failure, onRetry }: Props) {
  const { busy, run } = useOneAtATime();
  return (
    <View style={styles.page}>
      <Card title="Tu correo, dentro de la app">
        <AppText kind="muted" accessibilityLiveRegion="polite">
          {isUnanswered(failure)
            ? 'No se pudo cargar tu correo. Revisa tu conexión e intenta de nuevo.'
            : 'La conexión con el nuevo servicio de correo aún no está disponible en este servidor.'}
        </AppText>
        <Button kind="secondary" title="Reintentar" busy={busy} onPress={() => void run(onRetry)} />
      </Card>
    </View>
  );
}

const styles = { page: { padding: 16 } } as const;
