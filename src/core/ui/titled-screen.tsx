import Ionicons from '@expo/vector-icons/Ionicons';
import { usePathname, useRouter, type Href } from 'expo-router';
import type { PropsWithChildren, ReactNode } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useTextos } from '@/core/preferences/texts';
import { useTallerPropio } from '@/core/spaces/own-workshop';
import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';

import { isOfTheWorkshop, backRoute } from './back-route';

type Props = PropsWithChildren<{
  titulo: string;
  subtitulo?: string | null;
  /** Shows the "Nuevo" button. */
  onNuevo?: () => void;
  /** Stands between the title and the "Nuevo" button. */
  accionCabecera?: ReactNode;
  /** Going back replaces the route with this one. */
  onVolverRuta?: Href;
  /** Runs in place of any going back. */
  onVolver?: () => void;
}>;

/** The frame of a workshop screen: a title bar with the way back, and the content below it. */
export function PantallaTaller(props: Props) {
  const { titulo, subtitulo, onNuevo, accionCabecera, onVolverRuta, onVolver, children } = props;
  const { C, st } = useThemeStyles(styles);
  const textos = useTextos();
  const { top } = useSafeAreaInsets();
  const router = useRouter();
  const route = usePathname();
  const taller = useTallerPropio({ enabled: isOfTheWorkshop(route) }).data?.workstation_id;

  const goBack = () => {
    if (onVolver) return onVolver();
    const target = onVolverRuta ?? backRoute(route, taller, router.canGoBack());
    if (target === 'atras') router.back();
    else router.replace(target);
  };

  return (
    <View style={[st.screen, { paddingTop: top }]}>
      <View style={st.bar}>
        <View style={st.back}>
          <Ionicons name="chevron-back" size={24} color={C.text} aria-hidden />
          <View style={st.heading}>
            <Text style={st.title} numberOfLines={1} role="heading">
              {textos(titulo)}
            </Text>
            {!!subtitulo && (
              <Text style={st.detail} numberOfLines={1}>
                {subtitulo}
              </Text>
            )}
          </View>
          {/* Over the title rather than around it: a screen reader would not tell a button's title. */}
          <Pressable
            role="button"
            aria-label="Volver"
            hitSlop={10}
            style={({ pressed }) => [StyleSheet.absoluteFill, pressed && st.pressedBack]}
            onPress={goBack}
          />
        </View>
        {accionCabecera}
        {onNuevo && (
          <Pressable
            role="button"
            style={({ pressed }) => [st.touch, pressed && st.pressed]}
            onPress={onNuevo}
          >
            <View style={st.nuevo}>
              <Ionicons name="add" size={20} color={C.onAccent} aria-hidden />
              <Text style={st.nuevoText}>{textos('Nuevo')}</Text>
            </View>
          </Pressable>
        )}
      </View>
      <View style={st.content}>{children}</View>
    </View>
  );
}

const styles = (C: Tema) =>
  ({
    screen: { flex: 1, backgroundColor: C.bg },
    // Above the content, so that a menu opened from the bar lies over it.
    bar: {
      zIndex: 10,
      flexDirection: 'row',
      alignItems: 'center',
      gap: 8,
      minHeight: 56,
      paddingVertical: 6,
      paddingRight: 16,
    },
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
    pressedBack: { backgroundColor: C.bg, opacity: 0.5 },
    pressed: { opacity: 0.7 },
    heading: { flexShrink: 1 },
    title: { fontSize: 20, lineHeight: 26, color: C.text },
    detail: { fontSize: 13, lineHeight: 17, color: C.muted },
    touch: { minHeight: 44, justifyContent: 'center' },
    nuevo: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 2,
      minHeight: 36,
      paddingLeft: 8,
      paddingRight: 14,
      borderRadius: 12,
      backgroundColor: C.accent,
    },
    nuevoText: { fontSize: 15, fontWeight: '600', color: C.onAccent },
    content: { flex: 1 },
  }) as const;
