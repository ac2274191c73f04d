/*
 * Lays a PDF viewer over the screen, under a bar whose buttons close the preview or share the
 * document. Viewing and sharing are independent: both start from the same base64 text, so a viewer
 * that fails is replaced by a message while sharing stays available. The parent decides how long
 * the preview exists and takes it away after `close`.
 */
import { useState } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { showAlert } from '@/core/device/dialogs';
import { SlideUp } from '@/core/device/slide-up';
import { PdfView } from '@/core/pdf/pdf-view';
import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';
import { AppText } from '@/core/ui/app-text';
import { FormBar } from '@/core/ui/form-bar';
import { Layer } from '@/core/ui/layer';
import { useOneAtATime } from '@/core/ui/use-one-at-a-time';

import { sharePdf } from './share-pdf';

type Props = {
  /** The PDF as base64 text. */
  pdf: string;
  /**
   * Called both by the "Editar" button and when the layer itself asks to close.
   */
  close: () => void;
};

/** A full-screen preview of the quote's PDF, with a button to share it. */
export function PdfPreview({ pdf, close }: Props) {
  const { C, st } = useThemeStyles(styles);
  // The page fills the whole layer, so it pads itself to keep the bar and the document clear of
  // the notch and the home indicator.
  const { top, bottom } = useSafeAreaInsets();
  // Stays true until the preview is unmounted, so the viewer isn't tried again before it is opened
  // anew.
  const [failed, setFailed] = useState(false);
  const { busy: sharing, run } = useOneAtATime();

  // The error is caught inside `run`, so a failed share ends in an alert and the promise that
  // `run` waits for still settles normally.
  const share = () =>
    run(() => sharePdf(pdf).catch(() => showAlert('No se pudo compartir', 'Inténtalo de nuevo.')));

  return (
    <Layer onClose={close}>
      <SlideUp style={[st.page, { paddingTop: top, paddingBottom: bottom }]}>
        <FormBar
          title="Tu estimado"
          cancel="Editar"
          onCancel={close}
          action="Compartir"
          onAction={() => void share()}
          busy={sharing}
        />
        {failed ? (
          <AppText kind="muted" role="alert" style={st.failure}>
            No se pudo visualizar el PDF. Puedes compartirlo o volver a editar.
          </AppText>
        ) : (
          <PdfView
            pdf={pdf}
            label="Tu estimado"
            spinnerColor={C.accent}
            style={st.ground}
            onFail={() => setFailed(true)}
          />
        )}
      </SlideUp>
    </Layer>
  );
}

/**
 * `ground` takes the border colour, so that the area behind the document differs from the page's
 * background.
 */
const styles = (C: Tema) =>
  ({
    page: { flex: 1, backgroundColor: C.bg },
    ground: { backgroundColor: C.border },
    failure: { padding: 32, textAlign: 'center' },
  }) as const;
