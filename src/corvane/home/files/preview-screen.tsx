/*
 * Shows one file full screen under a glass top bar, using the name, address, MIME type and kind
 * from the route. The address is checked first, and a rejected one leads to a short notice instead
 * of a viewer. `Viewer` then picks the part that displays the file. `Picture`, `MediaView` and
 * `Document` report a failure back to it, and it swaps them for an error view with a retry.
 */
import { Image } from 'expo-image';
import { useState } from 'react';
import { ActivityIndicator, ScrollView, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { isWebAddress } from '@/core/device/link-rules';
import { openInApp } from '@/core/device/links';
import { WebPage } from '@/core/device/web-page';
import { useRouteTexts } from '@/core/navigation/route-params';
import { colors, spacing } from '@/corvane/kit/theme/tokens';
import {
  GlassCircleButton,
  GlassTopBar,
  useGlassTopBarHeight,
} from '@/corvane/kit/ui/glass-top-bar';
import { ErrorView } from '@/corvane/kit/ui/state-views';
import { uiStyles } from '@/corvane/kit/ui/styles';
import { MediaView } from '@/corvane/records/files/media-view';
import { PdfPreview } from '@/corvane/records/files/pdf-preview';

/** Google's web viewer for documents that neither the phone nor the app can display. */
const DOCUMENT_VIEWER = 'https://docs.google.com/viewer?embedded=true&url=';

/** A full-screen preview of a file of any kind. */
export function PreviewScreen() {
  const { name, url: address = '', mime = '', kind = '' } = useRouteTexts();
  const title = name || 'Preview';
  // The URL may come from a link from outside the app, so only web addresses are accepted.
  const url = isWebAddress(address) ? address : '';

  // Does nothing when the address was rejected, because `url` is then empty. The button is shown
  // in that case too.
  const openInBrowser = () => {
    if (url) void openInApp(url);
  };

  return (
    <View style={styles.screen}>
      {url ? (
        <Viewer url={url} title={title} mime={mime} kind={kind} />
      ) : (
        <View style={uiStyles.centred}>
          <Text style={uiStyles.centredText}>No file to preview.</Text>
        </View>
      )}
      <GlassTopBar
        title={title}
        right={
          <GlassCircleButton icon="open-outline" label="Open in browser" onPress={openInBrowser} />
        }
      />
    </View>
  );
}

type ViewerProps = { url: string; title: string; mime: string; kind: string };

/**
 * Chooses the display by kind first, then by signs of a PDF, and leaves everything else to the web
 * viewer. The order matters: a file of kind "image" is shown as a picture even if its title ends
 * in ".pdf".
 */
function Viewer({ url, title, mime, kind }: ViewerProps) {
  const barHeight = useGlassTopBarHeight();
  const { bottom } = useSafeAreaInsets();
  const [failed, setFailed] = useState(false);
  const fail = () => setFailed(true);

  // The error view takes the place of the failed part, which is thereby unmounted. Retrying clears
  // the flag and mounts the part afresh, so the loading begins again.
  if (failed) {
    return <ErrorView message="Could not load this file." onRetry={() => setFailed(false)} />;
  }
  if (kind === 'image') return <Picture url={url} title={title} onFail={fail} />;
  if (kind === 'video' || kind === 'model') {
    return <MediaView kind={kind} address={url} label={title} onFail={fail} />;
  }
  // Either sign is enough, in upper or lower case. A file named "Report.PDF" with an empty `mime`
  // counts as a PDF, and so does one titled "Report" with "application/pdf". The padding keeps the
  // first page clear of the top bar, which lies over the content.
  if (mime.toLowerCase().includes('pdf') || title.toLowerCase().endsWith('.pdf')) {
    return (
      <ScrollView contentContainerStyle={{ paddingTop: barHeight, paddingBottom: bottom + 16 }}>
        <PdfPreview url={url} />
      </ScrollView>
    );
  }
  return <Document url={url} title={title} onFail={fail} />;
}

type PartProps = { url: string; title: string; onFail: () => void };

function Picture({ url, title, onFail }: PartProps) {
  return (
    <Image
      source={url}
      accessibilityLabel={title}
      contentFit="contain"
      cachePolicy="memory-disk"
      transition={120}
      style={StyleSheet.absoluteFill}
      onError={onFail}
    />
  );
}

/**
 * Shows the document through the web viewer, whose address carries the file's URL as a parameter.
 * The URL has to be encoded for this: an "&" in it becomes "%26", and would otherwise end the
 * parameter and cut the URL short.
 */
function Document({ url, title, onFail }: PartProps) {
  // Starts as true on each mount, so the spinner also returns after a retry. It lies over the page
  // until the page reports that it has loaded.
  const [loading, setLoading] = useState(true);
  const barHeight = useGlassTopBarHeight();
  return (
    <View style={[styles.screen, { paddingTop: barHeight }]}>
      <WebPage
        address={DOCUMENT_VIEWER + encodeURIComponent(url)}
        label={title}
        onLoad={() => setLoading(false)}
        onFail={onFail}
      />
      {loading && <ActivityIndicator size="large" color={colors.text} style={styles.waiting} />}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: '#000' },
  waiting: { position: 'absolute', top: '50%', alignSelf: 'center', marginTop: -spacing.lg },
});
