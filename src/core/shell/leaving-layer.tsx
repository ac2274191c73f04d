/*
 * Lays a spinner and a message over the app for as long as the session's `isLeaving` is true. It
 * keeps no state of its own, so that flag alone shows and removes it.
 */
import { ActivityIndicator, Text, View } from 'react-native';

import { usePreferencias } from '@/core/preferences/use-preferences';
import { useAuth } from '@/core/session/auth-provider';
import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';
import { Layer } from '@/core/ui/layer';

/** Covers the app while the session ends, which takes some seconds on a slow connection. */
export function LeavingLayer() {
  const { C, st } = useThemeStyles(styles);
  const { t } = usePreferencias();
  // A request to close the layer does nothing, since the sign-out goes on regardless.
  return (
    <Layer visible={useAuth().isLeaving} onClose={() => undefined}>
      <View style={st.ground}>
        <ActivityIndicator size="large" color={C.accent} />
        <Text style={st.message} role="status">
          {t('Cerrando sesión…', 'Signing out…')}
        </Text>
      </View>
    </Layer>
  );
}

/**
 * The opacity applies to the spinner and the text too, not only to the background.
 */
const styles = (C: Tema) =>
  ({
    ground: {
      flex: 1,
      alignItems: 'center',
      justifyContent: 'center',
      gap: 16,
      backgroundColor: C.bg,
      opacity: 0.92,
    },
    message: { fontSize: 15, color: C.text },
  }) as const;
