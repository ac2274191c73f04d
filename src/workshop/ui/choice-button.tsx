import { use } from 'react';
import { Pressable, Text } from 'react-native';

import { useThemeStyles } from '@/core/theme/theme-provider';
import { dangerColor, type Tema } from '@/core/theme/themes';
import { OnCard } from '@/core/ui/on-card';
import { SavingContext } from '@/core/ui/saving-context';

type Props = {
  /** The accessibility label. Screen readers read the chosen value after it. */
  label: string;
  chosen?: string;
  /** The text shown while nothing is chosen. */
  placeholder?: string;
  /** Whether the list of options is open, if it opens below the button. */
  open?: boolean;
  /** Shows the button in the error style. */
  wrong?: boolean;
  onPress: () => void;
};

/**
 * A button that looks like a text field and shows the chosen option. A tap opens the list of
 * options.
 */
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
