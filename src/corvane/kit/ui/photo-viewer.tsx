/*
 * Shows photos as full-screen pages in a horizontal list, with a close button and a counter on
 * top. The visible layer wraps a pager that keeps the current index, which follows the scroll
 * position and serves only the counter. Each page is as large as the window, and its photo is
 * loaded with request headers if the source has them.
 */
import { Image } from 'expo-image';
import { useState } from 'react';
import { FlatList, Pressable, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { AuthorisedImage } from '@/core/device/authorised-image';
import { Layer } from '@/core/ui/layer';
import { Icon } from '@/corvane/kit/icons/icon';
import { fonts } from '@/corvane/kit/theme/tokens';

/** The URL of a photo, with the request headers that its server may need. */
export type PhotoSource = string | { uri: string; headers?: Record<string, string> };

/**
 * `initialIndex` counts from 0, while the counter starts at 1: index 2 of five photos reads "3 /
 * 5".
 */
type Props = { images: PhotoSource[]; initialIndex?: number; onClose: () => void };

/** Shows photos in full screen. The user swipes from one to the next. */
export function PhotoViewer({ visible, ...viewer }: Props & { visible: boolean }) {
  return (
    <Layer visible={visible} onClose={viewer.onClose}>
      <Pager {...viewer} />
    </Layer>
  );
}

function Pager({ images, initialIndex = 0, onClose }: Props) {
  const { width, height } = useWindowDimensions();
  const { top, bottom } = useSafeAreaInsets();
  // Takes `initialIndex` only when the pager mounts. A later change of that prop doesn't reset the
  // counter.
  const [index, setIndex] = useState(initialIndex);

  // `getItemLayout` lets the list open at `initialIndex` without measuring the pages before it, so
  // it must match the size given to `Photo`. The counter changes halfway between pages: at a width
  // of 400, an offset of 190 rounds to index 0 and 210 to index 1. Keys are positions, so the same
  // photo may occur twice.
  return (
    <View style={styles.ground}>
      <FlatList
        data={images}
        keyExtractor={(_, i) => String(i)}
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        initialScrollIndex={initialIndex}
        getItemLayout={(_, i) => ({ length: width, offset: width * i, index: i })}
        onScroll={({ nativeEvent }) => setIndex(Math.round(nativeEvent.contentOffset.x / width))}
        scrollEventThrottle={100}
        renderItem={({ item }) => <Photo source={item} size={{ width, height }} />}
      />
      <Pressable
        role="button"
        aria-label="Close photo viewer"
        hitSlop={12}
        style={[styles.close, { top: top + 8 }]}
        onPress={onClose}
      >
        <Icon name="close" size={28} color="#FFFFFF" />
      </Pressable>
      {images.length > 1 && (
        <Text style={[styles.count, { bottom: bottom + 16 }]}>
          {index + 1} / {images.length}
        </Text>
      )}
    </View>
  );
}

type PhotoProps = { source: PhotoSource; size: { width: number; height: number } };

function Photo({ source, size }: PhotoProps) {
  // `as const` keeps `'contain'` a literal type, which the image components need when these props
  // are spread into them.
  const look = { style: size, contentFit: 'contain', transition: 120, alt: 'Photo' } as const;
  if (typeof source === 'string') return <Image {...look} source={source} />;
  const { uri, headers } = source;
  // Only a source with headers needs `AuthorisedImage`. An object without them is shown just like
  // a plain URL.
  return headers ? (
    <AuthorisedImage {...look} uri={uri} headers={headers} />
  ) : (
    <Image {...look} source={uri} />
  );
}

const styles = StyleSheet.create({
  ground: { flex: 1, backgroundColor: '#000000' },
  close: { position: 'absolute', right: 16 },
  count: {
    position: 'absolute',
    alignSelf: 'center',
    paddingHorizontal: 12,
    paddingVertical: 4,
    borderRadius: 14,
    overflow: 'hidden',
    backgroundColor: 'rgba(0,0,0,0.5)',
    fontFamily: fonts.medium,
    fontSize: 14,
    lineHeight: 21,
    color: '#FFFFFF',
  },
});
