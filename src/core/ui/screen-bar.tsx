import Ionicons from '@expo/vector-icons/Ionicons';
import type { PropsWithChildren } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';

type Props = PropsWithChildren<{
  /** The screen's title. Pass it and the detail line in the user's language. */
  title: string;
  detail?: string | null;
  onBack: () => void;
  /** Draws a line below the bar. */
  ruled?: boolean;
}>;

/**
 * The bar at the top of a screen: a Back button, the title, and the screen's actions as `children`.
 */
export function ScreenBar({ title, detail, onBack, ruled = false, children }: Props) {
  const { C, st } = useThemeStyles(styles);
  return (
    <View style={[st.bar, ruled && st.ruled]}>
      <View style={st.back}>
        <Ionicons name="chevron-back" size={24} color={C.text} aria-hidden />
        <View style={st.texts}>
          <Text style={st.title} numberOfLines={1} role="heading">
            {title}
          </Text>
          {!!detail && (
            <Text style={st.detail} numberOfLines={1}>
              {detail}
            </Text>
          )}
        </View>
        {/* An overlay: screen readers wouldn't read a title inside a button. */}
        <Pressable
          role="button"
          aria-label="Volver"
          hitSlop={10}
          style={({ pressed }) => [StyleSheet.absoluteFill, pressed && st.pressed]}
          onPress={() => onBack()}
        />
      </View>
      {children}
    </View>
  );
}

const styles = (C: Tema) =>
  ({
    // Above the content, so that a menu opened from the bar covers the content.
    bar: {
      zIndex: 10,
      flexDirection: 'row',
      alignItems: 'center',
      gap: 8,
      minHeight: 56,
      paddingVertical: 6,
      paddingRight: 16,
    },
    ruled: { borderBottomWidth: 1, borderBottomColor: C.border },
    back: {
      flexShrink: 1,
      flexDirection: 'row',
      alignItems: 'center',
      gap: 4,
      minHeight: 44,
      paddingLeft: 10,
      paddingRight: 4,
      marginRight: 'auto',
    },
    pressed: { backgroundColor: C.bg, opacity: 0.5 },
    texts: { flexShrink: 1 },
    title: { fontSize: 20, lineHeight: 26, color: C.text },
    detail: { fontSize: 13, lineHeight: 17, color: C.muted },
  }) as const;
