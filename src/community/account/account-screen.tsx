/*
 * Builds the signed-in user's account page as one scrolling profile, which also receives the
 * account's settings as a list of options. Three of the options push a route, and the last one
 * signs out. The texts come in Spanish and English, and `t` picks between them.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { KeyboardAwareScrollView } from '@/core/device/keyboard';
import { usePreferencias } from '@/core/preferences/use-preferences';
import { useAuth } from '@/core/session/auth-provider';
import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';
import { Recargar } from '@/core/ui/pull-refresh';

import { memberName } from './member-name';
import { DatosPerfil } from './profile-details';

/** The member's own page: how others see them, their work, and the settings of the account. */
export function MiCuenta() {
  const { st } = useThemeStyles(styles);
  // Becomes padding of the outer view, so the page doesn't scroll beneath the status bar.
  const { top } = useSafeAreaInsets();
  const router = useRouter();
  // Pulling down refetches only the queries under `cuenta` that are in use at that moment; cached
  // but unused ones stay as they are.
  const cache = useQueryClient();
  const { user, signOut } = useAuth();
  const { t } = usePreferencias();

  // Wording for a sign-out that would lose unsaved input. It is handed to `signOut`; this screen
  // opens no dialog itself.
  const question = {
    title: t('¿Cerrar sesión de todos modos?', 'Sign out anyway?'),
    message: t('Lo que no se guardó se pierde.', 'What wasn’t saved is lost.'),
    action: t('Cerrar sesión', 'Sign out'),
    cancel: t('Seguir aquí', 'Stay signed in'),
    destructive: true,
  };
  const options = [
    { texto: t('Apariencia', 'Appearance'), onPress: () => router.push('/cuenta/tema') },
    {
      texto: t('Idioma', 'Language'),
      // Language and time zone share one route, and `tipo` tells it which of the two to show.
      onPress: () => router.push('/cuenta/preferencias?tipo=idioma'),
    },
    {
      texto: t('Zona horaria', 'Time zone'),
      onPress: () => router.push('/cuenta/preferencias?tipo=zona'),
    },
    { texto: t('Cerrar sesión', 'Sign out'), onPress: () => void signOut(question) },
  ];

  // The profile is keyed by the user's id, so another user gets a fresh one without the previous
  // user's state.
  return (
    <View style={[st.screen, { paddingTop: top }]}>
      <KeyboardAwareScrollView
        bottomOffset={24}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={st.page}
        refreshControl={
          <Recargar
            actualizar={() => cache.refetchQueries({ queryKey: ['cuenta'], type: 'active' })}
          />
        }
      >
        <DatosPerfil key={user?.id} nombre={memberName(user)} opcionesCuenta={options} />
      </KeyboardAwareScrollView>
    </View>
  );
}

const styles = (C: Tema) =>
  ({
    screen: { flex: 1, backgroundColor: C.bg },
    page: { paddingBottom: 32 },
  }) as const;
