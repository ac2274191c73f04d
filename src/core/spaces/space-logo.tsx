/*
 * Picks one of three pictures of the same outer size, so that a row or button keeps its layout
 * while a logo is missing or fails.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { Image } from 'expo-image';
import { useState } from 'react';
import { View } from 'react-native';

import logo from '@/assets/images/velmora-logo.png';
import { useAppTheme } from '@/core/theme/theme-provider';
import { imageUrl } from '@/core/ui/image-url';

import type { Workstation } from './workstation';

/** The logo of a space, or a shop icon if it has none. Without a space, the app's own logo. */
export function SpaceLogo({ space, size }: { space?: Workstation; size: number }) {
  const C = useAppTheme();
  // Holds the URL that failed, not a flag. If the space gets another logo, the new URL differs
  // from this one and is tried.
  const [broken, setBroken] = useState<string>();
  const own = imageUrl(space?.logo_url?.trim());
  const shape = { width: size, height: size, borderRadius: size / 5 };

  if (!space) return <Image source={logo} style={shape} contentFit="contain" />;
  if (own && own !== broken) {
    return <Image source={own} style={shape} contentFit="contain" onError={() => setBroken(own)} />;
  }
  // The icon scales with the box: a size of 32 gives Math.round(17.92) = 18, and a corner radius
  // of 6.4.
  return (
    <View
      style={{
        ...shape,
        alignItems: 'center',
        justifyContent: 'center',
        backgroundColor: C.accentSoft,
      }}
    >
      <Ionicons name="storefront-outline" size={Math.round(size * 0.56)} color={C.accent} />
    </View>
  );
}
