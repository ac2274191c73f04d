/*
 * Shows a card with the user's standing in the ranking, or an invitation to take part. The title
 * has three cases, while the detail line and the points each depend on a condition of their own.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { Text, View } from 'react-native';

import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';

import type { PaginaRanking } from './api';

/** The signed-in member's own rank and points. */
export function OwnPlace({ me }: { me: PaginaRanking['meta']['me'] }) {
  const { C, st } = useThemeStyles(styles);
  // No entry, an entry without a rank, and a ranked entry each get their own title. A rank of 0
  // counts as none, and rank 4 gives 'Tu posición · #4'.
  const title = !me
    ? 'Haz que tu trabajo destaque'
    : me.rank
      ? `Tu posición · #${me.rank}`
      : 'Tu próximo paso';

  // The points need only an entry, not a rank: a null rank with 0 points gives 'Tu próximo paso',
  // the invitation and '0 pts'.
  return (
    <View style={st.card}>
      <View style={st.icon}>
        <Ionicons name="trending-up" size={22} color={C.accent} aria-hidden />
      </View>
      <View style={st.texts}>
        <Text style={st.name}>{title}</Text>
        <Text style={st.detail}>
          {me?.rank
            ? `${me.likes} likes · ${me.comments} comentarios`
            : 'Comparte tus fotos y recibe reconocimiento.'}
        </Text>
      </View>
      {me && <Text style={st.points}>{me.points} pts</Text>}
    </View>
  );
}

const styles = (C: Tema) =>
  ({
    card: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 12,
      marginHorizontal: 16,
      marginTop: 8,
      padding: 14,
      borderWidth: 1,
      borderColor: C.border,
      borderRadius: 14,
      backgroundColor: C.card,
    },
    icon: {
      width: 40,
      height: 40,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: 20,
      backgroundColor: C.accentSoft,
    },
    texts: { flex: 1, gap: 2 },
    name: { fontSize: 16, lineHeight: 21, fontWeight: '600', color: C.text },
    detail: { fontSize: 13, lineHeight: 18, color: C.muted },
    points: { fontSize: 17, fontWeight: '700', color: C.accent },
  }) as const;
