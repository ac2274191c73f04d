/*
 * Draws the winners from left to right, each with a picture, a medal and a step. `Podium` sets
 * only the order in the row, and `Winner` derives the colours and sizes from the member's rank,
 * not from the position in the row. That is what keeps tied members alike. A tap hands the slug to
 * the parent, which decides where it leads.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { LinearGradient } from 'expo-linear-gradient';
import { Pressable, Text, View } from 'react-native';

import { formatNumberAs } from '@/core/format/formatters';
import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';
import { UserAvatar } from '@/core/ui/user-avatar';

import type { PuestoRanking } from './api';
import { countryFlag, asTheyStand } from './places';

/**
 * These colours must keep six hex digits, because `Winner` appends two more for the opacity.
 */
const GOLD = '#D5A448';
const SILVER = '#AFBDC9';
const BRONZE = '#C28B64';

/** The colour and step height, in points, of the first, second and third place. */
const STEPS = [
  { color: GOLD, stepHeight: 96 },
  { color: SILVER, stepHeight: 76 },
  { color: BRONZE, stepHeight: 60 },
];

/**
 * `winners` must be in ranking order, best first, because `asTheyStand` goes by position. An empty
 * list leaves just the trophy on the stage.
 */
type Props = { winners: PuestoRanking[]; onOpen: (slug: string) => void };

/** Up to three winners on their steps. Tied members get the same step, colour and medal. */
export function Podium({ winners, onOpen }: Props) {
  const { C, st } = useThemeStyles(styles);
  // The gradient starts and ends in the page's own background, so the stage has no visible edge.
  // Its glow is strongest at 40% of the height.
  return (
    <LinearGradient
      colors={[C.bg, C.dark ? '#33260F' : '#FBEFD5', C.bg]}
      locations={[0, 0.4, 1]}
      style={st.stage}
    >
      <Ionicons name="trophy" size={32} color={GOLD} aria-hidden />
      <View style={st.winners}>
        {asTheyStand(winners).map((winner) => (
          <Winner key={winner.person_id} winner={winner} onOpen={onOpen} />
        ))}
      </View>
    </LinearGradient>
  );
}

function Winner({ winner, onOpen }: { winner: PuestoRanking; onOpen: Props['onOpen'] }) {
  const { st } = useThemeStyles(styles);
  const { name, slug, avatar_url, country_code, points } = winner;
  // A missing rank, or 0, is treated as first place, in the medal and the spoken label too.
  const rank = winner.rank || 1;
  // In a tie for first place this is true of more than one winner, and each gets the larger
  // picture and text.
  const isChampion = rank === 1;
  // Ranks start at 1 and the array at 0. Ranks 1, 1 and 3 get steps of 96, 96 and 60. A rank above
  // 3 would get the bronze step but keep its own number on the medal. A negative rank would find
  // no step and throw.
  const { color, stepHeight } = STEPS[Math.min(rank, 3) - 1]!;

  // The label gives screen readers the name, rank and points as one sentence. The medal's number
  // ignores the system's font size so that it fits its small circle. The step fades downwards from
  // about 30% opacity (4D) to clear (00), and its height is a minimum, so larger text can still
  // make it grow.
  return (
    <Pressable
      role="link"
      aria-label={`${name}, puesto ${rank}, ${points} puntos`}
      onPress={() => onOpen(slug)}
      style={({ pressed }) => [st.winner, pressed && st.pressed]}
    >
      <View style={[st.ring, { borderColor: color }]}>
        <UserAvatar size={isChampion ? 66 : 52} uri={avatar_url} name={name} />
      </View>
      <View style={[st.medal, { backgroundColor: color }]}>
        <Text style={st.medalText} allowFontScaling={false}>
          {rank}
        </Text>
      </View>
      <View style={st.nameLines}>
        <Text style={[st.name, isChampion && st.championName]} numberOfLines={2}>
          {name}
        </Text>
      </View>
      <Text style={st.flag}>{countryFlag(country_code)}</Text>
      <LinearGradient
        colors={[`${color}4D`, `${color}00`]}
        style={[st.step, { minHeight: stepHeight, borderTopColor: color }]}
      >
        <Text style={[st.points, isChampion && st.championPoints]} numberOfLines={1}>
          {formatNumberAs(points)}
        </Text>
        <Text style={st.unit}>puntos</Text>
      </LinearGradient>
    </Pressable>
  );
}

/**
 * `flex-end` lines up the feet of the steps, so that their different heights show. The maximum
 * width keeps one or two winners from spreading across the stage. The medal's negative margin
 * places it over the lower edge of the ring.
 */
const styles = (C: Tema) =>
  ({
    stage: { alignItems: 'center', gap: 12, paddingHorizontal: 16, paddingTop: 20 },
    winners: {
      flexDirection: 'row',
      alignItems: 'flex-end',
      justifyContent: 'center',
      gap: 8,
      alignSelf: 'stretch',
    },
    winner: { flex: 1, maxWidth: 140, alignItems: 'center' },
    pressed: { opacity: 0.7 },
    ring: { padding: 3, borderWidth: 3, borderRadius: 99, backgroundColor: C.bg },
    medal: {
      minWidth: 26,
      height: 26,
      alignItems: 'center',
      justifyContent: 'center',
      marginTop: -15,
      paddingHorizontal: 4,
      borderRadius: 99,
      borderWidth: 2,
      borderColor: C.bg,
    },
    medalText: { fontSize: 13, lineHeight: 17, fontWeight: '700', color: '#241A08' },
    // Always room for a name of two lines, so that the pictures of tied members are level.
    nameLines: { alignSelf: 'stretch', height: 44, justifyContent: 'center' },
    name: { fontSize: 14, lineHeight: 18, fontWeight: '600', textAlign: 'center', color: C.text },
    championName: { fontSize: 16, lineHeight: 20, fontWeight: '700' },
    flag: { marginBottom: 4, fontSize: 18, lineHeight: 24 },
    step: {
      alignSelf: 'stretch',
      alignItems: 'center',
      paddingTop: 10,
      paddingHorizontal: 4,
      borderTopWidth: 3,
    },
    points: { fontSize: 18, lineHeight: 22, fontWeight: '700', color: C.text },
    // The winner's points are gold, in a darker shade on a light page to stay readable.
    championPoints: {
      fontSize: 26,
      lineHeight: 32,
      fontWeight: '700',
      color: C.dark ? GOLD : '#8A6119',
    },
    unit: { fontSize: 12, lineHeight: 16, color: C.muted },
  }) as const;
