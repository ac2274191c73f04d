/*
 * Shows the current position between two buttons and reports the page that a tap asks for. It
 * keeps no page of its own: the number changes only when the parent passes a new `page`.
 */
import { Pressable, Text, View } from 'react-native';

import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';

type Props = {
  page: number;
  lastPage: number;
  /** Disables the buttons while a page is loading. */
  busy?: boolean;
  /**
   * Gets the target page, not a direction: from page 2 of 5, either 1 or 3.
   */
  onPage: (page: number) => void;
  accent?: string;
};

/** Buttons to the previous and the next page of a list. */
export function PageSteps({ page, lastPage, busy = false, onPage, accent }: Props) {
  const { st } = useThemeStyles(styles);
  // `busy` blocks a button without fading it; only an end fades. On page 1 the target would be 0,
  // but that button is disabled. With a `lastPage` of 0, both are.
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
    <View style={st.steps}>
      {step('Anterior', page - 1, page <= 1)}
      <Text style={st.page}>{`${page} / ${lastPage}`}</Text>
      {step('Siguiente', page + 1, page >= lastPage)}
    </View>
  );
}

const styles = (C: Tema) =>
  ({
    steps: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
    step: { minWidth: 96, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
    pressed: { opacity: 0.6 },
    end: { opacity: 0.35 },
    stepText: { fontSize: 15, fontWeight: '600', color: C.accent },
    page: { fontSize: 15, color: C.text },
  }) as const;
