import Ionicons from '@expo/vector-icons/Ionicons';
import { Image } from 'expo-image';
import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';

import type { Tema } from '@/core/theme/temas';
import { useThemeStyles } from '@/core/theme/theme-provider';

type Props = { address: string; label: string };

/** A post's photo. Its place is kept from the start, so nothing moves when it arrives. */
export function PostPhoto({ address, label }: Props) {
  const { C, st } = useThemeStyles(styles);
  const [failed, setFailed] = useState<string>();

  return (
    <View style={st.frame}>
      {failed === address ? (
        <Pressable role="button" style={st.failure} onPress={() => setFailed(undefined)}>
          <Ionicons name="image-outline" size={32} color={C.muted} />
          <Text style={st.failureText}>No se pudo cargar la foto. Reintentar</Text>
        </Pressable>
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
    frame: { width: '100%', aspectRatio: 1, backgroundColor: C.card },
    failure: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 8, padding: 24 },
    failureText: { fontSize: 14, textAlign: 'center', color: C.muted },
  }) as const;
