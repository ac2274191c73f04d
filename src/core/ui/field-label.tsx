import { Text } from 'react-native';

import { useTextos } from '@/core/preferences/texts';
import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';

/** The small label over a field of a form. With an id, the field can say that it is its label. */
export function FieldLabel({ text, id }: { text: string; id?: string }) {
  const { st } = useThemeStyles(styles);
  return (
    <Text style={st.label} id={id}>
      {useTextos()(text)}
    </Text>
  );
}

const styles = (C: Tema) =>
  ({
    label: {
      fontSize: 12,
      lineHeight: 16,
      fontWeight: '600',
      letterSpacing: 0.6,
      textTransform: 'uppercase',
      color: C.muted,
    },
  }) as const;
