import { Text, View } from 'react-native';

import { textOf } from '@/core/api/answers';
import { useAppTheme } from '@/core/theme/theme-provider';

/** A client's initials in a circle. The row or the profile around it says the name. */
export function AvatarCliente({ nombre, size = 44 }: { nombre: string; size?: number }) {
  const C = useAppTheme();
  return (
    <View
      aria-hidden
      style={{
        width: size,
        height: size,
        alignItems: 'center',
        justifyContent: 'center',
        borderRadius: size / 2,
        backgroundColor: C.accentSoft,
      }}
    >
      <Text
        allowFontScaling={false}
        style={{ fontSize: size * 0.34, fontWeight: '600', color: C.accent }}
      >
        {clientInitials(nombre)}
      </Text>
    </View>
  );
}

/** Of the first and the last word, or the first two letters of the only one. */
function clientInitials(name: string): string {
  const words = (textOf(name).split('·')[0] ?? '').trim().split(/\s+/).filter(Boolean);
  const [first = [], last = []] = [words[0], words.at(-1)].map((word) => [...(word ?? '')]);
  const letters = words.length > 1 ? [first[0], last[0]] : first.slice(0, 2);
  return letters.join('').toLocaleUpperCase() || '?';
}
