/*
 * Draws a member's row in the directory: a pressable part with avatar, name, trades and place,
 * which opens the profile, and the follow button beside it. The two are siblings, not nested, so a
 * press on one doesn't trigger the other, and a screen reader can reach both.
 */
import { useRouter } from 'expo-router';
import { Pressable, Text, View } from 'react-native';

import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';
import { UserAvatar } from '@/core/ui/user-avatar';

import { distanceText, lugar, type MiembroDirectorio } from './api';
import { Seguir } from './follow-button';

/** One member of the directory: who they are, where they work, and whether one follows them. */
export function MemberRow({ persona }: { persona: MiembroDirectorio }) {
  const { st } = useThemeStyles(styles);
  const router = useRouter();
  const { slug, nombre, avatar, especialidades, distancia_km } = persona;
  // `||` rather than `??`, so that an empty text is replaced too. The distance is added behind it
  // further down, where `== null` skips both null and undefined but lets 0 through.
  const place = lugar(persona) || 'Ubicación no indicada';

  // An empty list of trades joins to an empty text, which is why `||` can supply 'Tapicero' there.
  return (
    <View style={st.row}>
      <Pressable
        role="button"
        aria-label={`Ver perfil de ${nombre}`}
        onPress={() => router.push({ pathname: '/tapicero/[slug]', params: { slug } })}
        style={({ pressed }) => [st.person, pressed && st.pressed]}
      >
        <UserAvatar uri={avatar} name={nombre} size={48} />
        <View style={st.texts}>
          <Text style={st.name} numberOfLines={2}>
            {nombre}
          </Text>
          <Text style={st.trades} numberOfLines={2}>
            {especialidades.join(' · ') || 'Tapicero'}
          </Text>
          <Text style={st.place}>
            {distancia_km == null ? place : `${place} · ${distanceText(distancia_km)}`}
          </Text>
          {persona.demo && <Text style={st.demo}>PERFIL DE DEMOSTRACIÓN</Text>}
        </View>
      </Pressable>
      <Seguir persona={persona} />
    </View>
  );
}

/**
 * `person` and `texts` have `flex: 1`, so a long name wraps within the space left by the avatar
 * and the follow button instead of pushing the button out of the row.
 */
const styles = (C: Tema) =>
  ({
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 12,
      borderBottomWidth: 1,
      borderBottomColor: C.border,
    },
    person: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 12 },
    pressed: { opacity: 0.6 },
    texts: { flex: 1, gap: 2 },
    name: { fontSize: 16, fontWeight: '600', color: C.text },
    trades: { fontSize: 13, lineHeight: 18, color: C.muted },
    place: { fontSize: 13, lineHeight: 18, color: C.muted },
    demo: { marginTop: 2, fontSize: 10, fontWeight: '600', letterSpacing: 1, color: C.accent },
  }) as const;
