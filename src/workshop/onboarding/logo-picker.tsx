/*
 * Shows the current logo inside a large button and reports a tap to the parent. It holds no state:
 * the picture, the busy flag and the handler come in as props, and picking and uploading happen
 * behind `onChoose`.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { Image } from 'expo-image';
import { Pressable } from 'react-native';

import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';
import { AppText } from '@/core/ui/app-text';
import { imageUrl } from '@/core/ui/image-url';

type Props = { logo?: string | null; busy: boolean; onChoose: () => void };

/**
 * A button that shows the workshop's logo, or a placeholder, and lets the owner choose an image.
 */
export function LogoPicker({ logo, busy, onChoose }: Props) {
  const { C, st } = useThemeStyles(styles);
  // A missing address selects both the placeholder icon and the label for a first choice. While
  // `busy` is set, its label takes precedence over the other two.
  const address = imageUrl(logo);
  return (
    <>
      <Pressable
        role="button"
        aria-label="Elegir logotipo"
        aria-busy={busy}
        disabled={busy}
        style={({ pressed }) => [st.box, (pressed || busy) && st.dimmed]}
        onPress={onChoose}
      >
        {address ? (
          <Image source={address} style={st.logo} contentFit="contain" />
        ) : (
          <Ionicons name="image-outline" size={56} color={C.accent} aria-hidden />
        )}
        <AppText kind="strong">
          {busy ? 'Subiendo…' : address ? 'Cambiar logotipo' : 'Elegir logotipo'}
        </AppText>
      </Pressable>
      <AppText kind="detail" style={{ textAlign: 'center' }}>
        Puedes hacerlo después
      </AppText>
    </>
  );
}

/**
 * With the icon, the content needs 56 + 14 + 40 = 110 plus the text. `minHeight` keeps the box
 * close to the height it has with the logo, 214 plus the text.
 */
const styles = (C: Tema) =>
  ({
    box: {
      alignItems: 'center',
      justifyContent: 'center',
      gap: 14,
      minHeight: 240,
      padding: 20,
      borderRadius: 18,
      borderWidth: 2,
      borderStyle: 'dashed',
      borderColor: C.border,
      backgroundColor: C.card,
    },
    dimmed: { opacity: 0.6 },
    logo: { width: 160, height: 160 },
  }) as const;
