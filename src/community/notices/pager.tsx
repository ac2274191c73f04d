import { Pressable, Text, View } from 'react-native';

import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';

type Props = { pagina: number; paginas: number; onIr: (pagina: number) => void };

export function Paginador({ pagina, paginas, onIr }: Props) {
  const { st } = useThemeStyles(styles);
  const paso = (texto: string, destino: number) => {
    const fuera = destino < 1 || destino > paginas;
    return (
      <Pressable
        role="button"
        disabled={fuera}
        onPress={() => onIr(destino)}
        style={({ pressed }) => [st.step, (fuera || pressed) && st.off]}
      >
        <Text style={st.stepText}>{texto}</Text>
      </Pressable>
    );
  };

  return (
    <View style={st.pager}>
      {paso('Anterior', pagina - 1)}
      <Text style={st.place}>
        {pagina} / {paginas}
      </Text>
      {paso('Siguiente', pagina + 1)}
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
