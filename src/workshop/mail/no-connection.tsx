/*
 * Explains on a card why the inbox is missing and offers to try again. `isUnanswered` chooses
 * between two reasons: a connection to check, or a server without the mail service.
 */
import { View } from 'react-native';

import { isUnanswered } from '@/core/api/errors';
import { AppText } from '@/core/ui/app-text';
import { Button } from '@/core/ui/button';
import { Card } from '@/core/ui/card';
import { useOneAtATime } from '@/core/ui/use-one-at-a-time';

import { useMailWords } from './words';

/**
 * `onRetry` has to return its promise, which lets `run` follow the attempt to its end.
 */
type Props = { failure: unknown; onRetry: () => Promise<unknown> };

/** Shown instead of the inbox if it can't be loaded. */
export function NoConnection({ failure, onRetry }: Props) {
  // This `busy` belongs to the button here and is separate from the screen's own.
  const { busy, run } = useOneAtATime();
  const { t } = useMailWords();
  return (
    <View style={styles.page}>
      <Card title={t('Tu correo, dentro de la app')}>
        <AppText kind="muted" accessibilityLiveRegion="polite">
          {t(
            isUnanswered(failure)
              ? 'No se pudo cargar tu correo. Revisa tu conexión e intenta de nuevo.'
              : 'La conexión con el nuevo servicio de correo aún no está disponible en este servidor.',
          )}
        </AppText>
        <Button
          kind="secondary"
          title={t('Reintentar')}
          busy={busy}
          onPress={() => void run(onRetry)}
        />
      </Card>
    </View>
  );
}

const styles = { page: { padding: 16 } } as const;
