/*
 * Draws a button with the workshop's logo, or with a plus sign when there is no image address. It
 * changes nothing itself: a tap only calls `onPress`, and the parent reports work in progress
 * through `busy`, which disables the button and keeps it dimmed.
 */
import { Image } from 'expo-image';
import { Pressable, Text, View } from 'react-native';

import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';
import { AppText } from '@/core/ui/app-text';
import { imageUrl } from '@/core/ui/image-url';

type Props = { logo: string | null | undefined; busy: boolean; onPress: () => void };

/** The workshop's logo. A tap changes it. */
export function LogoButton({ logo, busy, onPress }: Props) {
  const { C, st } = useThemeStyles(styles);
  // The choice between picture and plus sign depends on this result and not on `logo` itself.
  const address = imageUrl(logo);
  return (
    <Pressable
      role="button"
      aria-label="Cambiar logotipo"
      disabled={busy}
      style={({ pressed }) => [st.row, (pressed || busy) && st.dimmed]}
      onPress={onPress}
    >
      <View style={st.place}>
        {address ? (
          <Image source={address} style={st.picture} contentFit="contain" />
        ) : (
          <Text style={st.plus}>+</Text>
        )}
      </View>
      <View>
        <AppText kind="strong">Logo</AppText>
        <AppText style={{ color: C.accent }}>Cambiar</AppText>
      </View>
    </Pressable>
  );
}

/**
 * `place` and `picture` are both 64 by 64, so the row doesn't shift when a logo replaces the plus
 * sign. With `contain`, a logo of 200 by 100 is shown whole, at 64 by 32.
 */
const styles = (C: Tema) =>
  ({
    row: { flexDirection: 'row', alignItems: 'center', gap: 14 },
    dimmed: { opacity: 0.6 },
    place: {
      width: 64,
      height: 64,
      overflow: 'hidden',
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: 12,
      backgroundColor: C.accentSoft,
    },
    picture: { width: 64, height: 64 },
    plus: { fontSize: 28, lineHeight: 34, color: C.accent },
  }) as const;
