import { Text, View } from 'react-native';

import { textOf } from '@/core/api/answers';
import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';

/**
 * A client's initials in a circle. Hidden from screen readers, since the name is always shown next
 * to it.
 */
export function AvatarCliente({ nombre, size = 44 }: { nombre: string; size?: number }) {
  const { st } = useThemeStyles(styles);
  return (
    <View aria-hidden style={[st.circle, { width: size, height: size, borderRadius: size / 2 }]}>
      <Text allowFontScaling={false} style={[st.initials, { fontSize: size * 0.34 }]}>
        {clientInitials(nombre)}
      </Text>
    </View>
  );
}

/** The initials of a name's first and last word, or the first two letters of a single word. */
function clientInitials(name: string): string {
  const words = (textOf(name).split('·')[0] ?? '').trim().split(/\s+/).filter(Boolean);
  const [first = [], last = []] = [words[0], words.at(-1)].map((word) => [...(word ?? '')]);
  const letters = words.length > 1 ? [first[0], last[0]] : first.slice(0, 2);
  return letters.join('').toLocaleUpperCase() || '?';
}

const styles = (C: Tema) =>
  ({
    circle: { alignItems: 'center', justifyContent: 'center', backgroundColor: C.accentSoft },
    initials: { fontSize: 15, fontWeight: '600', color: C.accent },
  }) as const;
