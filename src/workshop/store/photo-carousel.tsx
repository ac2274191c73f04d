/*
 * Shows a product's photos in a horizontal pager with a row of dots. The measured width of the
 * area links the parts: it sizes each photo to one page, and it turns the scroll offset into the
 * index of the highlighted dot. Without photos a placeholder takes the pager's place, and a single
 * photo has no dots.
 */
import { Image } from 'expo-image';
import { useState } from 'react';
import { ScrollView, View } from 'react-native';

import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';

import { SinFoto } from './no-photo';

/**
 * The URLs serve as React keys, so `photos` must not contain duplicates. `productPhotos` removes
 * them.
 */
type Props = { photos: string[]; name: string };

/** The photos of a product, one at a time, to be swiped through. */
export function PhotoCarousel({ photos, name }: Props) {
  const { st } = useThemeStyles(styles);
  // Zero until the first layout, when the real width is measured.
  const [width, setWidth] = useState(0);
  const [current, setCurrent] = useState(0);

  return (
    <View style={st.area} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
      {photos.length === 0 ? (
        <SinFoto />
      ) : (
        <ScrollView
          horizontal
          pagingEnabled
          showsHorizontalScrollIndicator={false}
          scrollEventThrottle={32}
          onScroll={({ nativeEvent }) => {
            // The dot changes halfway through a swipe: at a width of 360, an offset of 170 gives 0
            // and one of 200 gives 1. A width of 0 is skipped, as dividing by it gives no usable
            // index.
            if (width) setCurrent(Math.round(nativeEvent.contentOffset.x / width));
          }}
        >
          {photos.map((photo, i) => (
            <Image
              key={photo}
              source={photo}
              cachePolicy="memory-disk"
              contentFit="cover"
              transition={150}
              accessible
              accessibilityLabel={`${name}, foto ${i + 1} de ${photos.length}`}
              style={{ width, height: '100%' }}
            />
          ))}
        </ScrollView>
      )}
      {photos.length > 1 && (
        <View style={st.dots} aria-hidden>
          {photos.map((photo, i) => (
            <View key={photo} style={[st.dot, i === current && st.current]} />
          ))}
        </View>
      )}
    </View>
  );
}

const styles = (C: Tema) =>
  ({
    area: { width: '100%', aspectRatio: 4 / 3, backgroundColor: C.accentSoft },
    // The white dots have a dark background, since many product photos are white.
    dots: {
      position: 'absolute',
      bottom: 12,
      alignSelf: 'center',
      flexDirection: 'row',
      gap: 6,
      padding: 6,
      borderRadius: 99,
      backgroundColor: 'rgba(0, 0, 0, 0.4)',
      pointerEvents: 'none',
    },
    dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: 'rgba(255, 255, 255, 0.5)' },
    current: { width: 18, backgroundColor: '#fff' },
  }) as const;
