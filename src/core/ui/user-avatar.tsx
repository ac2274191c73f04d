import { Image } from 'expo-image';
import { memo, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { textOf } from '@/core/api/answers';
import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';

import { imageUrl } from './image-url';
import { initialsOf } from './initials';

type Props = { uri?: string | null; name?: string | null; size?: number };

/**
 * A person's round picture, or their initials. Memoised, since long lists contain hundreds of them.
 */
export const UserAvatar = memo(function UserAvatar({ uri, name, size = 34 }: Props) {
  const { st } = useThemeStyles(styles);
  const [failed, setFailed] = useState<string>();
  const [shown, setShown] = useState<string>();
  // A malformed record must not crash the row or screen around the avatar.
  const address = imageUrl(textOf(uri).trim());
  const called = textOf(name).trim();

  return (
    <View
      role="img"
      aria-label={called ? `Foto de ${called}` : 'Foto de perfil'}
      style={[st.circle, { width: size, height: size, borderRadius: size / 2 }]}
    >
      {/* Hide the initials once the picture is shown: they would show through a transparent logo. */}
      {(!address || address !== shown) && (
        <Text
          style={[st.initials, { fontSize: Math.round(size * 0.36) }]}
          allowFontScaling={false}
          aria-hidden
        >
          {initialsOf(called)}
        </Text>
      )}
      {address && address !== failed && (
        <Image
          source={address}
          recyclingKey={address}
          cachePolicy="memory-disk"
          contentFit="cover"
          style={StyleSheet.absoluteFill}
          onLoad={() => setShown(address)}
          onError={() => setFailed(address)}
        />
      )}
    </View>
  );
});

const styles = (C: Tema) =>
  ({
    circle: {
      flexShrink: 0,
      alignItems: 'center',
      justifyContent: 'center',
      overflow: 'hidden',
      borderWidth: StyleSheet.hairlineWidth,
      borderColor: C.border,
      backgroundColor: C.card,
    },
    initials: { fontSize: 12, fontWeight: '600', color: C.muted },
  }) as const;
