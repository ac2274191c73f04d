import { Text } from 'react-native';

import { useTextos } from '@/core/preferences/texts';
import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';

type Props = {
  text: string;
  /** The label's id, which the field refers to for screen readers. */
  id?: string;
};

/** The small label above a form field. */
export function FieldLabel({ text, id }: Props) {
  const { st } = useThemeStyles(styles);
  const textos = useTextos();
  return (
    <Text style={st.label} id={id}>
      {textos(text)}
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
