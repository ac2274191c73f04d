/*
 * Shows one photo on a black layer above the screen, with a close button and a spinner or an error
 * text until the image settles. The image's own load events drive the state.
 */
import { Image } from 'expo-image';
import { useState } from 'react';
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { IconButton } from '@/core/ui/icon-button';
import { Layer } from '@/core/ui/layer';

/** A photo on its own, over everything. */
export function PhotoViewer({ url, onClose }: { url: string; onClose: () => void }) {
  const { top, bottom } = useSafeAreaInsets();
  // Leaves 'loading' through `onLoad` or `onError`. A new `url` doesn't reset it, so a viewer is
  // meant to be mounted for one photo.
  const [state, setState] = useState<'loading' | 'shown' | 'failed'>('loading');

  // The image is mounted in every state, because without it neither event could fire.
  return (
    <Layer onClose={onClose}>
      <View style={[st.layer, { paddingTop: top, paddingBottom: bottom }]}>
        <IconButton
          icon="close"
          label="Cerrar foto"
          color="#fff"
          style={st.close}
          onPress={onClose}
        />
        <View style={st.stage}>
          {state === 'loading' && <ActivityIndicator size="large" color="#fff" />}
          {state === 'failed' && <Text style={st.failure}>No se pudo cargar la foto.</Text>}
          <Image
            source={url}
            alt="Foto"
            contentFit="contain"
            style={StyleSheet.absoluteFill}
            onLoad={() => setState('shown')}
            onError={() => setState('failed')}
          />
        </View>
      </View>
    </Layer>
  );
}

/**
 * Black and white are fixed here, so the viewer looks the same in every theme.
 */
const st = StyleSheet.create({
  layer: { flex: 1, backgroundColor: '#000' },
  close: { alignSelf: 'flex-end', width: 60, height: 60 },
  stage: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  failure: { fontSize: 15, color: '#fff' },
});
