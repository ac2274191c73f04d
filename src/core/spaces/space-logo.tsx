import Ionicons from '@expo/vector-icons/Ionicons';
import { Image } from 'expo-image';
import { useState } from 'react';
import { View } from 'react-native';

import logo from '@/assets/images/velmora-logo.png';
import { useAppTheme } from '@/core/theme/theme-provider';
import { imageUrl } from '@/core/ui/image-url';

import type { Workstation } from './workstation';

/** A space's own logo or a shop front. Without a space, the product's logo. */
export function LogoEspacio({ espacio, size }: { espacio?: Workstation; size: number }) {
  const C = useAppTheme();
  const [roto, setRoto] = useState<string>();
  const propio = imageUrl(espacio?.logo_url?.trim());
  const forma = { width: size, height: size, borderRadius: size / 5 };

  if (!espacio) return <Image source={logo} style={forma} contentFit="contain" />;
  if (propio && propio !== roto) {
    return (
      <Image source={propio} style={forma} contentFit="contain" onError={() => setRoto(propio)} />
    );
  }
  return (
    <View
      style={{
        ...forma,
        alignItems: 'center',
        justifyContent: 'center',
        backgroundColor: C.accentSoft,
      }}
    >
      <Ionicons name="storefront-outline" size={Math.round(size * 0.56)} color={C.accent} />
    </View>
  );
}
