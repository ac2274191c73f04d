import { useEffect, useState } from 'react';
import {
  ActivityIndicator,
  StyleSheet,
  Text,
  View,
  type StyleProp,
  type ViewStyle,
} from 'react-native';

import { Icon } from '@/corvane/kit/icons/icon';
import { colors, radius, spacing } from '@/corvane/kit/theme/tokens';
import { Button } from '@/corvane/kit/ui/button';
import { IconButton } from '@/corvane/kit/ui/icon-button';
import { text } from '@/corvane/kit/ui/styles';

import { readPdf } from './pdf-download';
import { PdfFullScreen } from './pdf-full-screen';
import { PdfPages } from './pdf-pages';

type Props = {
  url?: string | null;
  /** True while the caller is still loading the URL. */
  loading?: boolean;
  /** Called by the "Retry" button that appears if the PDF can't be shown. */
  onRetry?: () => void;
  /** Sends the PDF, by a button in the full-screen view. Without it, there is no such button. */
  onSend?: () => void;
  sendLabel?: string;
  /** The height in dp until the pages have been measured. A thumbnail always keeps it. */
  height?: number;
  /** Shows only the top of the first page, and ignores touches. */
  thumbnail?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** Shows the PDF at a URL, with all pages below each other. */
export function PdfPreview(props: Props) {
  const { url, loading = false, onRetry, onSend, sendLabel, height = 460 } = props;
  const { thumbnail = false, style } = props;
  const { pdf, failed } = usePdf(url || null);
  const [measured, setMeasured] = useState({ pdf, height });
  const [open, setOpen] = useState(false);

  if (!pdf) {
    const unavailable = failed || (!url && !loading);
    return (
      <View style={[styles.box, styles.centred, { height }, style]}>
        {unavailable ? (
          <>
            <Icon name="document-text-outline" size={32} color={colors.textMuted} />
            <Text style={[text.body, styles.text]}>Preview unavailable</Text>
            {onRetry && <Button title="Retry" icon="refresh" kind="secondary" onPress={onRetry} />}
          </>
        ) : (
          <ActivityIndicator color={colors.brand} />
        )}
      </View>
    );
  }

  if (thumbnail) {
    return (
      <View style={[styles.box, styles.untouchable, { height }, style]}>
        <PdfPages key={pdf} pdf={pdf} moves={false} label="PDF" />
      </View>
    );
  }

  return (
    <View style={[styles.box, { height: measured.pdf === pdf ? measured.height : height }, style]}>
      <PdfPages
        key={pdf}
        pdf={pdf}
        moves={false}
        label="PDF"
        onHeight={(drawn) => setMeasured({ pdf, height: drawn })}
      />
      <View style={styles.expand}>
        <IconButton icon="expand-outline" label="Open full PDF" onPress={() => setOpen(true)} />
      </View>
      {open && (
        <PdfFullScreen
          pdf={pdf}
          onClose={() => setOpen(false)}
          onSend={
            onSend &&
            (() => {
              setOpen(false);
              onSend();
            })
          }
          sendLabel={sendLabel}
        />
      )}
    </View>
  );
}

/** Downloads the PDF at a URL. Downloads again only when the URL changes. */
function usePdf(url: string | null) {
  const [read, setRead] = useState<{ url: string; pdf: string | null } | null>(null);
  useEffect(() => {
    if (!url) return;
    let stale = false;
    const end = (pdf: string | null) => {
      if (!stale) setRead({ url, pdf });
    };
    readPdf(url).then(end, () => end(null));
    return () => {
      stale = true;
    };
  }, [url]);
  const current = read && read.url === url ? read : null;
  return { pdf: current?.pdf ?? null, failed: current !== null && !current.pdf };
}

const styles = StyleSheet.create({
  box: { overflow: 'hidden', borderRadius: radius.md, backgroundColor: colors.surface2 },
  centred: { alignItems: 'center', justifyContent: 'center', gap: spacing.md },
  untouchable: { pointerEvents: 'none' },
  text: { color: colors.textMuted },
  expand: {
    position: 'absolute',
    top: spacing.sm,
    right: spacing.sm,
    borderRadius: radius.sm,
    backgroundColor: 'rgba(0,0,0,0.6)',
  },
});
