/*
 * Lays out pairs of a number and a name as columns of equal width, in the order given.
 */
import { Text, View } from 'react-native';

import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';

/** A member's counts side by side, each over its name. */
export function Figures({ figures }: { figures: [figure: number, name: string][] }) {
  const { st } = useThemeStyles(styles);
  // The name is also the key, so two figures in one row must not share a name.
  return (
    <View style={st.row}>
      {figures.map(([figure, name]) => (
        <View key={name} style={st.count}>
          <Text style={st.figure}>{figure}</Text>
          <Text style={st.label}>{name}</Text>
        </View>
      ))}
    </View>
  );
}

const styles = (C: Tema) =>
  ({
    row: { flexDirection: 'row' },
    count: { flex: 1, alignItems: 'center', gap: 2 },
    figure: { fontSize: 20, fontWeight: '600', color: C.text },
    label: { fontSize: 13, color: C.muted },
  }) as const;
