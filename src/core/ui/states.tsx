import { ActivityIndicator, Text, View } from 'react-native';

import { useTextos } from '@/core/preferences/texts';
import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';

import { Button } from './button';
import { useOneAtATime } from './use-one-at-a-time';

export function Cargando() {
  const { C, st } = useThemeStyles(styles);
  return (
    <View style={st.state}>
      <ActivityIndicator size="large" color={C.accent} />
    </View>
  );
}

/** The text of an empty list. */
export function Vacio({ texto }: { texto: string }) {
  const { st } = useThemeStyles(styles);
  const textos = useTextos();
  return (
    <View style={st.state} testID="empty">
      <Text style={st.message}>{textos(texto)}</Text>
    </View>
  );
}

type RetryProps = {
  texto: string;
  /** Refetches. The button shows a spinner until the returned promise settles. */
  onRetry: () => Promise<unknown>;
  button?: string;
};

/** An error message with a retry button, in place of data that failed to load. */
export function RetryMessage({ texto, onRetry, button = 'Reintentar' }: RetryProps) {
  const { st } = useThemeStyles(styles);
  const textos = useTextos();
  const { busy: reading, run } = useOneAtATime();
  const message = textos(texto);
  // If the message has no translation, the button stays Spanish, too.
  const action = message === texto ? button : textos(button);

  return (
    <View style={st.state}>
      <Text style={st.message} role="alert" accessibilityLiveRegion="polite">
        {message}
      </Text>
      <Button kind="secondary" title={action} busy={reading} onPress={() => run(onRetry)} />
    </View>
  );
}

const styles = (C: Tema) =>
  ({
    state: { alignItems: 'center', gap: 16, paddingHorizontal: 32, paddingVertical: 48 },
    message: { fontSize: 15, lineHeight: 22, textAlign: 'center', color: C.muted },
  }) as const;
