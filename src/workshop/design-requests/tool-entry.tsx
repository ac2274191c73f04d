/*
 * Draws a card that leads to the route `/taller/crear-3d`. It has no props or state and needs just
 * the theme and the router from its surroundings.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { useRouter } from 'expo-router';
import { Pressable, View } from 'react-native';

import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';
import { AppText } from '@/core/ui/app-text';

/** A button that opens the firm's design tool. */
export function ToolEntry() {
  const { C, st } = useThemeStyles(styles);
  const router = useRouter();
  // `push` keeps the current screen in the history, so going back returns to it. Both icons are
  // hidden from screen readers, as the texts already say what the button does.
  return (
    <Pressable
      role="button"
      style={({ pressed }) => [st.entry, pressed && st.pressed]}
      onPress={() => router.push('/taller/crear-3d')}
    >
      <View style={st.disc}>
        <Ionicons name="cube-outline" size={24} color={C.accent} aria-hidden />
      </View>
      <View style={st.texts}>
        <AppText kind="strong">Crear diseño 3D</AppText>
        <AppText kind="detail">Abre Moldara y trabaja tu modelo.</AppText>
      </View>
      <Ionicons name="chevron-forward" size={20} color={C.muted} aria-hidden />
    </Pressable>
  );
}

/**
 * `flex: 1` gives the texts the space between the disc and the chevron, which keeps the chevron at
 * the right edge and makes long texts wrap.
 */
const styles = (C: Tema) =>
  ({
    entry: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 12,
      marginTop: 4,
      marginBottom: 12,
      marginHorizontal: 16,
      padding: 14,
      borderRadius: 14,
      borderWidth: 1,
      borderColor: C.border,
      backgroundColor: C.card,
    },
    pressed: { opacity: 0.6 },
    disc: {
      width: 44,
      height: 44,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: 12,
      backgroundColor: C.accentSoft,
    },
    texts: { flex: 1, gap: 1 },
  }) as const;
