/*
 * A stateless page shared by the native and the browser screen, which decide when it appears. Its
 * live region lets a screen reader announce the text.
 */
import { useRouter } from 'expo-router';
import { View } from 'react-native';

import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';
import { AppText } from '@/core/ui/app-text';
import { Button } from '@/core/ui/button';

/**
 * `onRetry` only has to clear the caller's error state: the caller then renders the tool anew in
 * place of this page.
 */
type Props = { title?: string; text: string; onRetry: () => void };

/** The error page of the design tool, with buttons to retry and to go back. */
export function ToolFailure({ title, text, onRetry }: Props) {
  const { st } = useThemeStyles(styles);
  // The back button leads to the same route as the tool's own `frame-exit` message.
  const router = useRouter();
  return (
    <View style={st.screen}>
      {title && (
        <AppText kind="title" style={st.centred}>
          {title}
        </AppText>
      )}
      <AppText kind="muted" style={st.centred} accessibilityLiveRegion="polite">
        {text}
      </AppText>
      <View style={st.ways}>
        <Button
          kind="secondary"
          title="Volver"
          style={st.way}
          onPress={() => router.dismissTo('/taller/disenos')}
        />
        <Button title="Reintentar" style={st.way} onPress={onRetry} />
      </View>
    </View>
  );
}

/**
 * `way` splits the row evenly: 360 wide, less 64 of padding and a gap of 12, leaves 142 for each
 * button.
 */
const styles = (C: Tema) =>
  ({
    screen: { flex: 1, justifyContent: 'center', gap: 12, padding: 32, backgroundColor: C.bg },
    centred: { textAlign: 'center' },
    ways: { flexDirection: 'row', gap: 12, marginTop: 12 },
    way: { flex: 1 },
  }) as const;
