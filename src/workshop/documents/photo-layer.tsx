/*
 * Shows a single photo on black, with a button to close it above. It keeps no state: the button
 * and the layer both call `onClose`, and the caller has to stop rendering it.
 */
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { AuthorisedImage, type AuthorisedImageProps } from '@/core/device/authorised-image';
import { Button } from '@/core/ui/button';
import { Layer } from '@/core/ui/layer';

type Props = { photo: Pick<AuthorisedImageProps, 'uri' | 'headers'>; onClose: () => void };

/** One photo of an order, as large as the screen. */
export function PhotoLayer({ photo, onClose }: Props) {
  const { top, bottom } = useSafeAreaInsets();
  // The insets are padding inside the black view, so the colour reaches the screen's edges while
  // the button and the photo keep clear of the system bars.
  return (
    <Layer onClose={onClose}>
      <View style={[st.layer, { paddingTop: top, paddingBottom: bottom }]}>
        <Button kind="quiet" title="Cerrar" style={st.close} onPress={onClose} />
        <AuthorisedImage
          uri={photo.uri}
          headers={photo.headers}
          alt="Foto de la orden"
          contentFit="contain"
          style={st.picture}
        />
      </View>
    </Layer>
  );
}

const st = StyleSheet.create({
  layer: { flex: 1, backgroundColor: '#000' },
  close: { alignSelf: 'flex-end', paddingHorizontal: 20, minHeight: 56 },
  picture: { flex: 1 },
});
