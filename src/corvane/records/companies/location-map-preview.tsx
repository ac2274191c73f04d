import { useEffect, useState } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import library from '@/assets/pages/leaflet.html';
import { openLink } from '@/core/device/links';
import { readPageLibrary } from '@/core/device/page-library';
import { PageView } from '@/core/device/page-view';
import { colors, radius } from '@/corvane/kit/theme/tokens';

import { siteMapPage } from './site-map-page';
import { coordinatesOf } from './site-place';

type Props = {
  latitude?: number | string | null;
  longitude?: number | string | null;
  /** The address to search for if the coordinates are unknown. */
  address?: string;
  pinZoom?: number;
  style?: StyleProp<ViewStyle>;
};

/** Shows a company's location on a satellite map. Renders nothing without coordinates or an address. */
export function LocationMapPreview(props: Props) {
  const { latitude, longitude, address = '', pinZoom = 17, style } = props;
  const [code, setCode] = useState<string | null>(null);
  useEffect(() => {
    // If the map's script can't be read, the map stays empty. The screen also shows the address as text.
    readPageLibrary(library).then(setCode, () => {});
  }, []);

  if (latitude == null && !address) return null;
  const place = { coordinates: coordinatesOf({ latitude, longitude }), address, pinZoom };
  return (
    <View style={[styles.frame, style]}>
      {code !== null && (
        <PageView
          html={siteMapPage(code, place)}
          onLink={(link) => void openLink(link)}
          scrolls={false}
          keepsDrags
          label="Map"
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: {
    height: 170,
    overflow: 'hidden',
    borderRadius: radius.md,
    backgroundColor: colors.surface1,
  },
});
