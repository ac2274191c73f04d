/*
 * Loads a member by slug and shows the profile or the state of the request below a button that
 * leads back. The button is outside the choice of states, so the user can leave while the profile
 * loads or after it fails.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { Pressable, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { memberQuery } from '@/community/directory/queries';
import { useGoBack } from '@/community/use-go-back';
import { httpStatus, isUnanswered } from '@/core/api/errors';
import { useQuery } from '@/core/query/use-query';
import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';
import { Cargando, RetryMessage, Vacio } from '@/core/ui/states';

import { ProfilePage } from './profile-page';

/** The public page of one member, by the slug in its address. */
export function FichaTapicero({ slug }: { slug: string }) {
  const { C, st } = useThemeStyles(styles);
  const { top } = useSafeAreaInsets();
  const goBack = useGoBack('/directorio');
  // The slug is also handed down with the loaded profile, because `Contact` needs it to build this
  // same query when it refetches the phone number.
  const profile = useQuery(memberQuery(slug));

  // The order of the cases matters. Data is tested before the error, so if the query has both, the
  // profile stays visible. A 404 is final and gets a message without a retry. Other errors can be
  // retried, and the text depends on whether the server answered.
  return (
    <View style={[st.screen, { paddingTop: top }]}>
      <Pressable
        role="button"
        aria-label="Volver al directorio"
        onPress={goBack}
        style={({ pressed }) => [st.back, pressed && st.pressed]}
      >
        <Ionicons name="chevron-back" size={24} color={C.text} aria-hidden />
        <Text style={st.backText}>Directorio</Text>
      </Pressable>
      {profile.isLoading ? (
        <Cargando />
      ) : profile.data ? (
        <ProfilePage slug={slug} profile={profile.data} />
      ) : profile.isError && httpStatus(profile.error) !== 404 ? (
        <RetryMessage
          texto={
            isUnanswered(profile.error)
              ? 'No se pudo cargar el perfil.'
              : 'No encontramos este perfil.'
          }
          onRetry={() => profile.refetch()}
        />
      ) : (
        <Vacio texto="No encontramos este perfil." />
      )}
    </View>
  );
}

const styles = (C: Tema) =>
  ({
    screen: { flex: 1, backgroundColor: C.bg },
    back: {
      flexDirection: 'row',
      alignItems: 'center',
      alignSelf: 'flex-start',
      gap: 4,
      minHeight: 48,
      paddingLeft: 8,
      paddingRight: 16,
    },
    pressed: { opacity: 0.5 },
    backText: { fontSize: 16, color: C.text },
  }) as const;
