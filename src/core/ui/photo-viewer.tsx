/*
 * Shows one photo on black inside a `Layer`, with a close control above it. The image's own load
 * events move the state from loading to shown or failed, which decides whether a spinner or an
 * error text appears with it. `Layer` is visible by default, so the viewer stays open until the
 * parent stops rendering it in response to `onClose`.
 */
import { Image } from 'expo-image';
import { useState } from 'react';
import { ActivityIndicator, Pressable, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { AuthorisedImage } from '@/core/device/authorised-image';

import { IconButton } from './icon-button';
import { Layer } from './layer';

type Props = {
  url: string;
  /** Request headers, for a photo that needs authorisation. */
  headers?: Record<string, string>;
  /** The text of the close button. By default, it is a cross. */
  close?: string;
  onClose: () => void;
};

/** A full-screen photo above everything else. */
export function PhotoViewer({ url, headers, close, onClose }: Props) {
  const { top, bottom } = useSafeAreaInsets();
  // Starts at loading, so the spinner is there on the first render, before the image has reported
  // anything.
  const [state, setState] = useState<'loading' | 'shown' | 'failed'>('loading');
  // Shared by both image components, so that they look and report alike. The image is rendered in
  // all three states, because without it no event would ever end the loading. It fills the stage
  // absolutely and so doesn't push the centred spinner or text aside.
  const photo = {
    alt: 'Foto',
    contentFit: 'contain',
    style: StyleSheet.absoluteFill,
    onLoad: () => setState('shown'),
    onError: () => setState('failed'),
  } as const;

  return (
    <Layer onClose={onClose}>
      <View style={[st.layer, { paddingTop: top, paddingBottom: bottom }]}>
        {close ? (
          <Pressable
            role="button"
            style={({ pressed }) => [st.close, pressed && st.pressed]}
            onPress={onClose}
          >
            <Text style={st.closeText}>{close}</Text>
          </Pressable>
        ) : (
          <IconButton
            icon="close"
            label="Cerrar foto"
            color="#fff"
            style={st.cross}
            onPress={onClose}
          />
        )}
        <View style={st.stage}>
          {state === 'loading' && <ActivityIndicator size="large" color="#fff" />}
          {state === 'failed' && <Text style={st.failure}>No se pudo cargar la foto.</Text>}
          {headers ? (
            <AuthorisedImage uri={url} headers={headers} {...photo} />
          ) : (
            <Image source={url} {...photo} />
          )}
        </View>
      </View>
    </Layer>
  );
}

/**
 * The colours are fixed rather than taken from the theme.
 */
const st = StyleSheet.create({
  layer: { flex: 1, backgroundColor: '#000' },
  cross: { alignSelf: 'flex-end', width: 60, height: 60 },
  close: { alignSelf: 'flex-end', height: 60, justifyContent: 'center', paddingHorizontal: 20 },
  closeText: { fontSize: 16, fontWeight: '600', color: '#fff' },
  pressed: { opacity: 0.5 },
  stage: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  failure: { fontSize: 15, color: '#fff' },
});
