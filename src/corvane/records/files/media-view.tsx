/*
 * Plays a video or shows a 3D model in a web page built by `mediaPage`. A model's page is mounted
 * only once the viewer's scripts have been read, whereas a video needs none and mounts at once. A
 * spinner covers the page until it reports that there is something to see, and failures of the
 * scripts or the page go to `onFail`.
 */
import { useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { PageView } from '@/core/device/page-view';
import { colors } from '@/corvane/kit/theme/tokens';

import { mediaPage, type MediaKind } from './media-page';
import { readModelLibrary } from './model-library';

type Props = { kind: MediaKind; address: string; label: string; onFail: () => void };

/** Shows a video or a 3D model in an embedded web page. */
export function MediaView({ kind, address, label, onFail }: Props) {
  // Null means that the scripts are still being read; an empty text means that none are needed.
  const [library, setLibrary] = useState(kind === 'video' ? '' : null);
  const [shown, setShown] = useState(false);
  useEffect(() => {
    if (kind === 'video') return;
    readModelLibrary().then(setLibrary, onFail);
    // eslint-disable-next-line react-hooks/exhaustive-deps -- the library is read once
  }, [kind]);

  return (
    <View style={styles.box}>
      {library !== null && (
        <PageView
          html={mediaPage(kind, address, library)}
          onMessage={(text) => (text === 'error' ? onFail() : setShown(true))}
          onFail={onFail}
          scrolls={false}
          keepsDrags
          incognito
          label={label}
        />
      )}
      {!shown && (
        <View style={styles.waiting}>
          <ActivityIndicator size="large" color={colors.text} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { flex: 1 },
  waiting: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
});
