import { Image } from 'expo-image';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';
import { RetryText } from '@/core/ui/retry-text';

type Props = { address: string; label: string };

/** A post's photo. Its space is reserved, so that the layout doesn't shift when it has loaded. */
export function PostPhoto({ address, label }: Props) {
  const { st } = useThemeStyles(styles);
  const [failed, setFailed] = useState<string>();

  return (
    <View style={st.frame}>
      {failed === address ? (
        <RetryText
          text="No se pudo cargar la foto. Reintentar"
          onRetry={async () => setFailed(undefined)}
        />
      ) : (
        <Image
          source={address}
          recyclingKey={address}
          contentFit="cover"
          transition={150}
          accessible
          accessibilityLabel={label}
          style={StyleSheet.absoluteFill}
          onError={() => setFailed(address)}
        />
      )}
    </View>
  );
}

const styles = (C: Tema) =>
  ({
    frame: { width: '100%', aspectRatio: 1, justifyContent: 'center', backgroundColor: C.card },
  }) as const;
