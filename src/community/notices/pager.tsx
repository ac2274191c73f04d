import { Pressable, Text, View } from 'react-native';

import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';

type Props = { page: number; pages: number; onGo: (page: number) => void };

export function Pager({ page, pages, onGo }: Props) {
  const { st } = useThemeStyles(styles);
  const step = (text: string, target: number) => {
    const beyond = target < 1 || target > pages;
    return (
      <Pressable
        role="button"
        disabled={beyond}
        onPress={() => onGo(target)}
        style={({ pressed }) => [st.step, (beyond || pressed) && st.off]}
      >
        <Text style={st.stepText}>{text}</Text>
      </Pressable>
    );
  };

  return (
    <View style={st.pager}>
      {step('Anterior', page - 1)}
      <Text style={st.place}>
        {page} / {pages}
      </Text>
      {step('Siguiente', page + 1)}
    </View>
  );
}

const styles = (C: Tema) =>
  ({
    pager: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      paddingHorizontal: 8,
      paddingVertical: 4,
      borderTopWidth: 1,
      borderTopColor: C.border,
    },
    step: { minWidth: 96, minHeight: 48, alignItems: 'center', justifyContent: 'center' },
    off: { opacity: 0.35 },
    stepText: { fontSize: 15, fontWeight: '600', color: C.accent },
    place: { fontSize: 14, color: C.muted },
  }) as const;
