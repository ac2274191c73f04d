import { use } from 'react';
import { Pressable, Text } from 'react-native';

import { useThemeStyles } from '@/core/theme/theme-provider';
import { dangerColor, type Tema } from '@/core/theme/themes';
import { OnCard } from '@/core/ui/on-card';
import { SavingContext } from '@/core/ui/saving-context';

type Props = {
  /** What a screen reader calls it, before it reads what is chosen. */
  label: string;
  chosen?: string;
  /** Stands there while nothing is chosen. */
  placeholder?: string;
  /** Whether the list shows, where it opens below the button. */
  open?: boolean;
  /** Marks what is chosen, or that nothing is, as wrong. */
  wrong?: boolean;
  onPress: () => void;
};

/** What is chosen from a long list, in the shape of a field. A tap opens the list. */
export function ChoiceButton({ label, chosen, placeholder = '', open, wrong, onPress }: Props) {
  const { st } = useThemeStyles(styles);
  const saving = use(SavingContext);
  const onCard = use(OnCard);
  return (
    <Pressable
      role="button"
      aria-label={label}
      aria-valuetext={chosen}
      aria-expanded={open}
      disabled={saving}
      style={({ pressed }) => [
        st.input,
        onCard && st.onCard,
        wrong && st.wrong,
        (pressed || saving) && st.dimmed,
      ]}
      onPress={onPress}
    >
      <Text style={[st.text, st.chosen, !chosen && st.placeholder]} numberOfLines={1}>
        {chosen ?? placeholder}
      </Text>
      <Text style={[st.text, !chosen && st.placeholder]}>{open ? '▴' : '▾'}</Text>
    </Pressable>
  );
}

const styles = (C: Tema) =>
  ({
    input: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 6,
      minHeight: 48,
      paddingHorizontal: 14,
      borderRadius: 12,
      borderWidth: 1,
      borderColor: C.border,
      backgroundColor: C.card,
    },
    onCard: { backgroundColor: C.bg },
    wrong: { borderColor: dangerColor(C) },
    dimmed: { opacity: 0.6 },
    text: { fontSize: 16, lineHeight: 22, color: C.text },
    chosen: { flexGrow: 1, flexShrink: 1 },
    placeholder: { color: C.muted },
  }) as const;
