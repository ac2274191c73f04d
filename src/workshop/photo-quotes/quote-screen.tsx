/*
 * Lays out one quote as it moves through its stages, all of which are kept by `usePhotoQuote`.
 * Before the analysis the page shows the lines and `Request`; during it, the animation takes the
 * form's place; afterwards the same lines return with prices, above `Proposal`. A finished PDF
 * opens as a preview over the page. The screen itself adds the questions before anything is
 * discarded and the scrolling to errors.
 */
import { useIsFocused } from 'expo-router';
import { useEffect, useRef } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { askToConfirm } from '@/core/device/dialogs';
import { FittedText } from '@/core/device/fitted-text';
import { HIDE_KEYBOARD_ON_DRAG } from '@/core/device/hide-keyboard-on-drag';
import { KeyboardAwareScrollView, type KeyboardAwareScrollViewRef } from '@/core/device/keyboard';
import { SpanishOnly } from '@/core/preferences/texts';
import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';
import { AppText } from '@/core/ui/app-text';
import { Button } from '@/core/ui/button';
import { PageHead } from '@/core/ui/page-head';
import { SavingContext } from '@/core/ui/saving-context';

import { AnalysisAnimation } from './analysis-animation';
import { HeaderField } from './header-field';
import { QuoteLineEditor } from './line-editor';
import { PdfPreview } from './pdf-preview';
import { PlaceFields } from './place-fields';
import { money, MOST_LINES, totalCents } from './quote';
import { usePhotoQuote } from './use-photo-quote';

/** Makes a quote from photos: first what is to be done, then the proposed prices, then its PDF. */
export function Cotizar() {
  const { st } = useThemeStyles(styles);
  const { top } = useSafeAreaInsets();
  // Needed just to scroll the page from the effect below.
  const page = useRef<KeyboardAwareScrollViewRef>(null);
  // The single source for the whole screen. `Request` and `Proposal` get this same object, since a
  // second call of the hook would have its own state.
  const quote = usePhotoQuote();
  // The PDF preview covers every screen, so it waits while the user is on another tab.
  const isInFront = useIsFocused();
  const { lines, header, isReview, isAnalysing, failure } = quote;

  // Depends on `failure` alone, so typing in the form doesn't move the page.
  useEffect(() => {
    // Scroll down to the error, which is shown below a form that may be long.
    if (failure) page.current?.scrollToEnd();
  }, [failure]);

  // Works with the line's id and not its position, because the list may have changed by the time
  // the user answers.
  const removeLine = async (id: string) => {
    const sure = await askToConfirm({
      title: 'Eliminar partida',
      message: 'Se quitarán esta partida y sus fotos.',
      action: 'Eliminar',
      cancel: 'Cancelar',
      destructive: true,
    });
    // Cancelling leaves the line and its photos untouched.
    if (sure) quote.removeLine(id);
  };
  // Asks first, because the current quote isn't kept. Its button appears only in review and while
  // nothing is running, so a quote can't be dropped from here in the middle of a request.
  const startOver = async () => {
    const sure = await askToConfirm({
      title: 'Nueva cotización',
      message: 'La actual no se guarda. Comparte el PDF si necesitas conservarla.',
      action: 'Crear nueva',
      cancel: 'Cancelar',
    });
    if (sure) quote.startOver();
  };

  // The lines are keyed by id, so removing one doesn't shift the input state of those below it.
  // The context covers the fields and buttons outside the line editors, each of which also sets it
  // from `disabled`. The client's name is asked for only in review.
  const form = (
    <SavingContext value={quote.busy}>
      {isReview && (
        <HeaderField
          label="Nombre del cliente"
          value={header.client}
          onChange={(client) => quote.change({ client })}
        />
      )}
      {lines.map((line, i) => (
        <QuoteLineEditor
          key={line.id}
          line={line}
          index={i}
          review={isReview}
          disabled={quote.busy}
          onChange={quote.changeLine}
          onPhotos={() => void quote.addPhotos(line.id)}
          onRemove={() => void removeLine(line.id)}
        />
      ))}
      {isReview ? <Proposal quote={quote} /> : <Request quote={quote} />}
    </SavingContext>
  );

  // During the analysis the form is unmounted, not just hidden. What was typed survives because it
  // lives in `quote`, but local state, such as whether the place fields are open, starts afresh.
  // The animation takes the first photo of all the lines together, so `isAnalysing` may be true
  // only if some line has a photo. The first line may have none: with photos in the second line
  // alone, its first one is shown.
  return (
    <SpanishOnly value>
      <View style={[st.screen, { paddingTop: top }]}>
        <KeyboardAwareScrollView
          ref={page}
          bottomOffset={24}
          keyboardShouldPersistTaps="handled"
          keyboardDismissMode={HIDE_KEYBOARD_ON_DRAG}
          contentContainerStyle={st.page}
        >
          {isReview ? (
            <PageHead title="Tu estimado" text="Revisa los precios y crea tu PDF." />
          ) : (
            <PageHead title="Cotiza con IA" text="Sube fotos y cuéntanos qué quieres hacer." />
          )}
          {isAnalysing ? (
            <AnalysisAnimation uri={lines.flatMap(({ photos }) => photos)[0]!.uri} />
          ) : (
            form
          )}
          {isReview && !quote.busy && (
            <Button kind="quiet" title="Nueva cotización" onPress={() => void startOver()} />
          )}
          {!!failure && (
            <AppText kind="error" style={st.centred} accessibilityLiveRegion="assertive">
              {failure}
            </AppText>
          )}
          <AppText kind="detail" style={st.centred}>
            Sin historial. El PDF se genera para compartirlo.
          </AppText>
        </KeyboardAwareScrollView>
        {isInFront && quote.pdf !== undefined && (
          <PdfPreview pdf={quote.pdf} close={quote.closePdf} />
        )}
      </View>
    </SpanishOnly>
  );
}

/**
 * Derived from the hook, so a change to what it returns is type-checked in both parts.
 */
type PartProps = { quote: ReturnType<typeof usePhotoQuote> };

/**
 * The part of the form that is shown before the analysis: the location, and the buttons to add a
 * line and to request the prices.
 */
function Request({ quote }: PartProps) {
  // The button for another line disappears once `MOST_LINES` is reached. `canAnalyse` both
  // disables and dims the main button, so the two can't disagree.
  const { st } = useThemeStyles(styles);
  const { lines, header } = quote;
  return (
    <>
      {lines.length < MOST_LINES && (
        <Button kind="secondary" icon="add" title="Agregar otro mueble" onPress={quote.addLine} />
      )}
      <PlaceFields
        city={header.city}
        country={header.country}
        loading={quote.isPlaceLoading}
        onChange={quote.changePlace}
      />
      <Button
        icon="sparkles-outline"
        title="Crear estimado"
        disabled={!quote.canAnalyse}
        style={!quote.canAnalyse && st.dimmed}
        onPress={quote.analyse}
      />
    </>
  );
}

/**
 * The part of the form that is shown after the analysis: the currency, the total and the button for
 * the PDF.
 */
function Proposal({ quote }: PartProps) {
  // The total is computed from the lines at each render, so it follows every edit of a price or
  // quantity. The currency is only a label beside it: typing another code doesn't convert the
  // amount shown here. The PDF button isn't dimmed while the PDF is being prepared, so that its
  // busy state and "Preparando PDF…" stay readable.
  const { st } = useThemeStyles(styles);
  const { lines, header, isPreparing } = quote;
  return (
    <>
      <View style={st.sum}>
        <HeaderField
          label="Moneda"
          isCode
          value={header.currency}
          onChange={(currency) => quote.change({ currency })}
        />
        <View style={st.total}>
          <AppText kind="detail">Total</AppText>
          <FittedText style={st.amountTitle}>
            {money(totalCents(lines))} {header.currency}
          </FittedText>
        </View>
      </View>
      <AppText kind="detail">Precio orientativo. Ajústalo antes de enviarlo.</AppText>
      <Button
        icon="document-text-outline"
        title={isPreparing ? 'Preparando PDF…' : 'Ver PDF'}
        busy={isPreparing}
        disabled={!quote.canPreview}
        style={!quote.canPreview && !isPreparing && st.dimmed}
        onPress={quote.preview}
      />
    </>
  );
}

/**
 * `total` takes the width that the currency field leaves, and `maxWidth` keeps a long amount
 * within it.
 */
const styles = (C: Tema) =>
  ({
    screen: { flex: 1, backgroundColor: C.bg },
    page: { gap: 16, paddingHorizontal: 16, paddingBottom: 32 },
    sum: { flexDirection: 'row', alignItems: 'center', gap: 16 },
    total: { flex: 1, alignItems: 'flex-end' },
    amountTitle: { maxWidth: '100%', fontSize: 24, lineHeight: 32, color: C.text },
    dimmed: { opacity: 0.4 },
    centred: { textAlign: 'center' },
  }) as const;
