/*
 * Draws one ranking entry as a pressable line with place, avatar, name, country and points. It
 * keeps no state: the parent decides whether the entry is the user's own and receives the slug on
 * a press.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { formatNumberAs } from '@/core/format/formatters';
import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';
import { UserAvatar } from '@/core/ui/user-avatar';

import type { PuestoRanking } from './api';
import { countryFlag } from './places';

type Props = { entry: PuestoRanking; isMe: boolean; onOpen: (slug: string) => void };

/** A member's row in the list below the podium. */
export function RankingRow({ entry, isMe, onOpen }: Props) {
  const { st } = useThemeStyles(styles);
  // The fallbacks differ on purpose-relevant values: `??` replaces only a missing rank, so a 0
  // would be shown, while `||` also replaces an empty country name. Missing points are shown as 0.
  const { rank, name, slug, avatar_url, country_code, country, points } = entry;
  return (
    <Pressable
      role="link"
      onPress={() => onOpen(slug)}
      style={({ pressed }) => [st.row, isMe && st.own, pressed && st.pressed]}
    >
      <Text style={st.place} numberOfLines={1}>
        {rank ?? '—'}
      </Text>
      <View aria-hidden>
        <UserAvatar size={44} uri={avatar_url} name={name} />
      </View>
      <View style={st.texts}>
        <Text style={st.name} numberOfLines={1}>
          {name}
          {isMe && ' · Tú'}
        </Text>
        <Text style={st.detail} numberOfLines={1}>
          {countryFlag(country_code)} {country || 'Comunidad internacional'}
        </Text>
      </View>
      <Text style={st.points}>{formatNumberAs(points || 0)}</Text>
    </Pressable>
  );
}

/**
 * The fixed width of `place` keeps the avatars aligned whatever the rank. `texts` takes the
 * remaining width, so a long name is cut off instead of pushing the points out. `as const` keeps
 * values such as 'row' literal, as the style types require.
 */
const styles = (C: Tema) =>
  ({
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 12,
      minHeight: 68,
      paddingLeft: 8,
      paddingRight: 16,
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderBottomColor: C.border,
    },
    own: { backgroundColor: C.accentSoft },
    pressed: { opacity: 0.6 },
    place: { width: 36, fontSize: 15, fontWeight: '600', textAlign: 'center', color: C.muted },
    texts: { flex: 1, gap: 2 },
    name: { fontSize: 16, lineHeight: 21, fontWeight: '500', color: C.text },
    detail: { fontSize: 13, lineHeight: 18, color: C.muted },
    points: { fontSize: 16, fontWeight: '700', color: C.text },
  }) as const;
