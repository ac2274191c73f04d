/*
 * Shows which rows of a list are on screen and lets the person step between pages. It keeps no
 * state: the page number comes from the owner, and the totals come from the answer that
 * `readListPage` has read.
 */
import { Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';
import { PageSteps } from '@/core/ui/page-steps';

import { placeInList, type ListPage } from './list-page';

type Props = {
  page: number;
  of: Pick<ListPage, 'total' | 'lastPage'>;
  onPage: (page: number) => void;
  accent?: string;
};

/** The bar below a workshop list, with the current position and buttons to change the page. */
export function Pager({ of, ...steps }: Props) {
  const { st } = useThemeStyles(styles);
  const { bottom } = useSafeAreaInsets();
  // The padding is the bottom inset but at least 12, so an inset of 34 gives 34 and an inset of 0
  // gives 12.
  return (
    <View style={[st.bar, { paddingBottom: Math.max(bottom, 12) }]}>
      <Text style={st.place} accessibilityLiveRegion="polite">
        {placeInList(steps.page, of.total)}
      </Text>
      <PageSteps {...steps} lastPage={of.lastPage} />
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
  }) as const;
