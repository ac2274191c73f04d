/*
 * Shows a picture in a fixed shape, or initials when there is no picture or it fails to load.
 * `PmAvatar` and `CompanyAvatar` only work out the address, initials and shape; `Emblem` makes the
 * choice for both.
 */
import { Image } from 'expo-image';
import { useState } from 'react';
import { StyleSheet, Text, View, type ViewStyle } from 'react-native';

import { imageUrl } from '@/core/ui/image-url';
import { getInitials, titleInitials } from '@/corvane/kit/format/names';
import { personAvatarUrl } from '@/corvane/kit/format/person-avatar';
import { colors, fonts, radius } from '@/corvane/kit/theme/tokens';
import type { Estimate } from '@/corvane/records/estimates/estimate';

type PmProps = { pm: NonNullable<Estimate['admin']>; size?: number };

/** A project manager's avatar: their picture, or their initials on their personal colour. */
export function PmAvatar({ pm, size = 34 }: PmProps) {
  // Half the size as radius makes a circle. Below 26 the initials shrink to 9 so that they fit;
  // the default of 34 uses 12.
  return (
    <Emblem
      url={personAvatarUrl(pm)}
      initials={getInitials(pm.name, pm.lastname)}
      fontSize={size < 26 ? 9 : 12}
      shape={{
        width: size,
        height: size,
        borderRadius: size / 2,
        backgroundColor: pm.color || colors.surface3,
      }}
    />
  );
}

export const CompanyAvatar = ({ name, logoUrl }: { name: string; logoUrl?: string | null }) => (
  <Emblem
    url={imageUrl(logoUrl)}
    initials={titleInitials(name)}
    fontSize={14}
    shape={styles.company}
  />
);

type EmblemProps = { url?: string; initials: string; fontSize: number; shape: ViewStyle };

function Emblem({ url, initials, fontSize, shape }: EmblemProps) {
  // Remembers which address failed, not just that one did. If the row is reused with another
  // address, that one no longer equals `failedUrl` and its picture is tried.
  const [failedUrl, setFailedUrl] = useState<string>();
  if (url && url !== failedUrl) {
    return (
      <View style={[styles.box, shape]}>
        <Image
          source={url}
          style={StyleSheet.absoluteFill}
          contentFit="cover"
          cachePolicy="memory-disk"
          transition={120}
          recyclingKey={url}
          onError={() => setFailedUrl(url)}
        />
      </View>
    );
  }
  // The same box and shape as the picture, so falling back doesn't move anything around it.
  return (
    <View style={[styles.box, shape]}>
      <Text style={[styles.initials, { fontSize }]}>{initials}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  company: {
    width: 40,
    height: 40,
    borderRadius: radius.md,
    borderWidth: 1,
    borderColor: colors.borderSubtle,
    backgroundColor: colors.surface3,
  },
  initials: { fontFamily: fonts.medium, color: colors.text },
});
