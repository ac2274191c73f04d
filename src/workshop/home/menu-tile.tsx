import Ionicons from '@expo/vector-icons/Ionicons';
import { Pressable, View } from 'react-native';

import { FittedText } from '@/core/device/fitted-text';
import { useThemeStyles } from '@/core/theme/theme-provider';
import { TEMAS, type Tema } from '@/core/theme/themes';
import type { IconName } from '@/core/ui/icon-name';

type Props = {
  label: string;
  icon: IconName;
  /** Shows in the original themes; the others have one colour for all. */
  color: string;
  onPress: () => void;
};

/** The way to one of the workshop's sections. */
export function MenuTile({ label, icon, color, onPress }: Props) {
  const { C, st } = useThemeStyles(styles);
  const isColorful = C === TEMAS.original || C === TEMAS.original_light;
  return (
    <Pressable
      role="button"
      aria-label={label}
      style={({ pressed }) => [st.tile, pressed && st.pressed]}
      onPress={onPress}
    >
      <View style={[st.icon, isColorful && { backgroundColor: color }]}>
        <Ionicons name={icon} size={28} color={isColorful ? '#FFFFFF' : C.onAccent} />
      </View>
      {/* Three stand side by side, however large the letters are. */}
      <FittedText style={st.label} maxFontSizeMultiplier={1.4}>
        {label}
      </FittedText>
    </Pressable>
  );
}

const styles = (C: Tema) =>
  ({
    tile: {
      width: '33.33%',
      alignItems: 'center',
      gap: 8,
      paddingHorizontal: 4,
      paddingVertical: 10,
    },
    pressed: { opacity: 0.5 },
    icon: {
      width: 60,
      height: 60,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: 16,
      backgroundColor: C.accent,
    },
    label: {
      alignSelf: 'stretch',
      fontSize: 13,
      lineHeight: 19,
      fontWeight: '500',
      textAlign: 'center',
      color: C.text,
    },
  }) as const;
