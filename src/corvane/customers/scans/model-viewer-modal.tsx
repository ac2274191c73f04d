/*
 * Shows a 3D model as a web page in a full-screen layer. The viewer library is read first, then
 * the page is built from it and the two URLs and handed to `PageView`; links that the page reports
 * are passed to `openWeb`. The close button lies outside the page, so it is there even while the
 * library is being read.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { isWebAddress } from '@/core/device/link-rules';
import { PageView } from '@/core/device/page-view';
import { SlideUp } from '@/core/device/slide-up';
import { Layer } from '@/core/ui/layer';
import { openWeb } from '@/corvane/kit/navigation/open-outside';
import { GlassCircleButton } from '@/corvane/kit/ui/glass-top-bar';
import { readModelLibrary } from '@/corvane/records/files/model-library';

import { launcherPage } from './launcher-page';

type Props = {
  modelUrl: string;
  previewUrl?: string | null;
  visible: boolean;
  onClose: () => void;
};

/** Shows a scan's 3D model in full screen. Only opens for http and https URLs. */
export const ModelViewerModal = ({ visible, ...launcher }: Props) => (
  <Layer visible={visible && isWebAddress(launcher.modelUrl)} onClose={launcher.onClose}>
    <Launcher {...launcher} />
  </Layer>
);

/**
 * An empty `previewUrl` is passed on as null, for which the page shows a text tile in place of a
 * picture.
 */
function Launcher({ modelUrl, previewUrl, onClose }: Omit<Props, 'visible'>) {
  const { top } = useSafeAreaInsets();
  // Null means that the read hasn't finished, and holds the page back. Success and failure both
  // replace it, so the page appears either way.
  const [library, setLibrary] = useState<string | null>(null);
  useEffect(() => {
    // Open the page even if the 3D viewer's code can't be read: it still links to the model's file.
    readModelLibrary().then(setLibrary, () => setLibrary(''));
  }, []);

  return (
    <SlideUp style={styles.ground}>
      {library !== null && (
        <PageView
          html={launcherPage(modelUrl, previewUrl || null, library)}
          onLink={(address) => void openWeb(address)}
          scrolls={false}
          keepsDrags
          incognito
          label="3D model"
        />
      )}
      <View style={[styles.close, { top: top + 10 }]}>
        <GlassCircleButton icon="close" label="Close 3D viewer" onPress={onClose} />
      </View>
    </SlideUp>
  );
}

const styles = StyleSheet.create({
  ground: { flex: 1, backgroundColor: '#000000' },
  close: { position: 'absolute', right: 16 },
});
