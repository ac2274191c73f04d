/*
 * Draws a bell button with the number of unread notifications on it. The number comes from the
 * polled query for the first page, which the notifications screen shares, and a tap opens that
 * screen.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { useRouter } from 'expo-router';
import { Pressable, Text, View } from 'react-native';

import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';

import { useNotifications } from './use-notifications';

/** The bell button: shows the number of unread notifications, and opens them. */
export function Campana() {
  const { C, st } = useThemeStyles(styles);
  const router = useRouter();
  const { data } = useNotifications(1);
  // `sin_leer` counts all pages, so the first page is enough. Until an answer arrives it is 0,
  // which hides the badge.
  const unread = data?.meta.sin_leer ?? 0;

  // The label speaks the exact number even where the badge stops at "99+". The badge's text
  // ignores the system font size, because its height is fixed.
  return (
    <Pressable
      role="button"
      aria-label={`Notificaciones, ${unread} sin leer`}
      onPress={() => router.push('/notificaciones')}
      style={({ pressed }) => [st.touch, pressed && st.pressed]}
    >
      <Ionicons name="notifications-outline" size={24} color={C.text} />
      {unread > 0 && (
        <View style={st.badge}>
          <Text style={st.count} allowFontScaling={false}>
            {unread > 99 ? '99+' : unread}
          </Text>
        </View>
      )}
    </Pressable>
  );
}

/**
 * `minWidth` keeps a single digit round, and the padding lets "99+" widen the badge.
 */
const styles = (C: Tema) =>
  ({
    touch: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
    pressed: { opacity: 0.5 },
    // A border in the screen's background colour separates the badge from the bell.
    badge: {
      position: 'absolute',
      top: 3,
      left: 22,
      minWidth: 20,
      height: 20,
      alignItems: 'center',
      justifyContent: 'center',
      paddingHorizontal: 4,
      borderRadius: 99,
      borderWidth: 2,
      borderColor: C.bg,
      backgroundColor: C.accent,
    },
    count: { fontSize: 10, lineHeight: 13, fontWeight: '700', color: C.onAccent },
  }) as const;
