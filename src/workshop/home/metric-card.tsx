import Ionicons from '@expo/vector-icons/Ionicons';
import { Pressable, View } from 'react-native';

import { FittedText } from '@/core/device/fitted-text';
import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';
import type { IconName } from '@/core/ui/icon-name';

type Props = {
  label: string;
  icon: IconName;
  color: string;
  /** The formatted figure. Undefined until it is loaded. */
  value: string | undefined;
  onPress: () => void;
};

/** A card with one figure of the workshop. A tap opens the screen that lists the details. */
export function MetricCard({ label, icon, color, value = '—', onPress }: Props) {
  const { C, st } = useThemeStyles(styles);
  const tint = {
    // Limits the theme's corner radius, which would turn the small box around the icon into a
    // circle.
    borderRadius: Math.min(C.radius, 10),
    borderColor: `${color}60`,
    backgroundColor: `${color}20`,
  };
  return (
    <Pressable
      role="button"
      aria-label={`${label}: ${value}`}
      style={({ pressed }) => [st.card, pressed && st.pressed]}
      onPress={onPress}
    >
      <View style={[st.icon, tint]}>
        <Ionicons name={icon} size={18} color={color} />
      </View>
      <FittedText style={st.valueTitle}>{value}</FittedText>
      <View style={st.foot}>
        <FittedText style={st.label}>{label}</FittedText>
        <Ionicons name="chevron-forward" size={16} color={C.muted} />
      </View>
    </Pressable>
  );
}

const styles = (C: Tema) =>
  ({
    card: {
      flex: 1,
      padding: 14,
      borderRadius: 16,
      borderWidth: 1,
      borderColor: C.border,
      backgroundColor: C.card,
    },
    pressed: { backgroundColor: C.accentSoft },
    icon: {
      width: 34,
      height: 34,
      alignItems: 'center',
      justifyContent: 'center',
      borderWidth: 1,
    },
    valueTitle: { marginTop: 12, fontSize: 24, lineHeight: 32, color: C.text },
    foot: { flexDirection: 'row', alignItems: 'center', gap: 4 },
    label: { flex: 1, fontSize: 14, lineHeight: 20, color: C.muted },
  }) as const;
