/*
 * Shows a PDF over the whole screen, below a header with a close button and, if the caller can
 * send it, above a footer with a send button. It receives the file's content as base64 and
 * downloads nothing itself. It keeps no open state either: the caller mounts it to open it and
 * removes it when `onClose` is called.
 */
import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { SlideUp } from '@/core/device/slide-up';
import { Layer } from '@/core/ui/layer';
import { colors, spacing } from '@/corvane/kit/theme/tokens';
import { Button } from '@/corvane/kit/ui/button';
import { IconButton } from '@/corvane/kit/ui/icon-button';
import { text } from '@/corvane/kit/ui/styles';

import { PdfPages } from './pdf-pages';

type Props = {
  /** The file as base64 text. */
  pdf: string;
  /**
   * Called by the close button and handed to the layer as well.
   */
  onClose: () => void;
  /** Sends the PDF. Without it, there is no send button. */
  onSend?: () => void;
  /**
   * Leaving it undefined, as a caller may when passing on its own optional prop, gives "Send to
   * client".
   */
  sendLabel?: string;
};

export function PdfFullScreen({ pdf, onClose, onSend, sendLabel = 'Send to client' }: Props) {
  // Applied as padding, so the header and footer stay clear of the notch and the system bars.
  const { top, bottom } = useSafeAreaInsets();
  return (
    <Layer onClose={onClose}>
      <SlideUp style={[styles.page, { paddingTop: top, paddingBottom: bottom }]}>
        <View style={styles.header}>
          <Text style={text.heading} role="heading">
            Estimate PDF
          </Text>
          <IconButton icon="close" label="Close" onPress={onClose} />
        </View>
        <PdfPages pdf={pdf} label="Estimate PDF" />
        {onSend && (
          <View style={styles.footer}>
            <Button title={sendLabel} icon="paper-plane-outline" onPress={onSend} />
          </View>
        )}
      </SlideUp>
    </Layer>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.bg },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 52,
    paddingLeft: spacing.lg,
    paddingRight: spacing.sm,
  },
  footer: { padding: spacing.lg },
});
