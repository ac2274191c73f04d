import { View } from 'react-native';

import { AppText } from '@/core/ui/app-text';
import { Button } from '@/core/ui/button';
import { Card } from '@/core/ui/card';
import { useOneAtATime } from '@/core/ui/use-one-at-a-time';

/** Stands in place of an inbox that could not be read. */
export function NoConnection({ onRetry }: { onRetry: () => Promise<unknown> }) {
  const { busy, run } = useOneAtATime();
  return (
    <View style={styles.page}>
      <Card title="Tu correo, dentro de la app">
        <AppText kind="muted" accessibilityLiveRegion="polite">
          La conexión con el nuevo servicio de correo aún no está disponible en este servidor.
        </AppText>
        <Button kind="secondary" title="Reintentar" busy={busy} onPress={() => void run(onRetry)} />
      </Card>
    </View>
  );
}

const styles = { page: { padding: 16 } } as const;
