import { Pressable, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';

import { placeInList, type ListPage } from './list-page';

type Props = {
  page: number;
  of: Pick<ListPage, 'total' | 'lastPage'>;
  /** While a page is on its way, no other is asked for. */
  busy: boolean;
  onPage: (page: number) => void;
  accent?: string;
};

/** The bar at the bottom of a workshop list: where one is, and the way to the pages beside. */
export function Pager({ page, of, busy, onPage, accent }: Props) {
  const { st } = useThemeStyles(styles);
  const { bottom } = useSafeAreaInsets();
  const step = (text: string, to: number, isEnd: boolean) => (
    <Pressable
      role="button"
      aria-disabled={isEnd || busy}
      disabled={isEnd || busy}
      style={({ pressed }) => [st.step, pressed && st.pressed, isEnd && st.end]}
      onPress={() => onPage(to)}
    >
      <Text style={[st.stepText, accent !== undefined && { color: accent }]}>{text}</Text>
    </Pressable>
  );

  return (
    <View style={[st.bar, { paddingBottom: Math.max(bottom, 12) }]}>
      <Text style={st.place} accessibilityLiveRegion="polite">
        {placeInList(page, of.total)}
      </Text>
      <View style={st.steps}>
        {step('Anterior', page - 1, page <= 1)}
        <Text style={st.page}>{`${page} / ${of.lastPage}`}</Text>
        {step('Siguiente', page + 1, page >= of.lastPage)}
      </View>
    </View>
  );
}

const styles = (C: Tema) =>
  ({
    bar: {
      gap: 2,
      paddingTop: 8,
      paddingHorizontal: 16,
      borderTopWidth: 1,
      borderTopColor: C.border,
      backgroundColor: C.bg,
    },
    place: { fontSize: 13, lineHeight: 18, textAlign: 'center', color: C.muted },
    steps: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
    step: { minWidth: 96, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
    pressed: { opacity: 0.6 },
    end: { opacity: 0.35 },
    stepText: { fontSize: 15, fontWeight: '600', color: C.accent },
    page: { fontSize: 15, color: C.text },
  }) as const;
