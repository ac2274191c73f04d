import { usePrefetchQuery } from '@tanstack/react-query';
import { useRef, useState } from 'react';
import { View } from 'react-native';

import { Decided } from '@/core/api/make-once';
import { tellNews } from '@/core/api/news';
import { showAlert } from '@/core/device/dialogs';
import { AppText } from '@/core/ui/app-text';
import { Button } from '@/core/ui/button';
import { Formulario } from '@/core/ui/form-sheet';
import { SavingContext } from '@/core/ui/saving-context';
import { useForm } from '@/core/ui/use-form';
import { mailQuotePdf, shareQuotePdf, type SentQuote } from '@/workshop/documents/quote-pdf';
import { dinero } from '@/workshop/records/money';
import { allClients } from '@/workshop/records/queries';
import { reopenFor } from '@/workshop/records/reopen-for';
import { cotizaciones } from '@/workshop/records/resources';
import type { Cotizacion } from '@/workshop/records/types';

import { ClientPicker, type PickerTab } from './client-picker';
import { LineFields } from './line-fields';
import { NotesField } from './notes-field';
import {
  areReadable,
  canBeApproved,
  describedLines,
  quoteBody,
  quoteRecord,
  totalOf,
  type QuoteForm,
} from './quote-form';
import { useChosenClient } from './use-chosen-client';
import { useNewClient } from './use-new-client';
import type { useQuoteActions } from './use-quote-actions';

/** The initial values of the editor, and the quote that it edits, if it isn't a new one. */
export type QuoteStart = { quote?: Cotizacion; form: QuoteForm };

type Props = {
  start: QuoteStart;
  actions: ReturnType<typeof useQuoteActions>;
  onClose: () => void;
};

/** Writes a quote, saves it, and sends it out. */
export function QuoteEditor({ start: { quote, form: start }, actions, onClose }: Props) {
  const [picker, setPicker] = useState<PickerTab | null>(null);
  const newClient = useNewClient(() => setPicker((now) => now && 'buscar'));
  const { fields, change, ...form } = useForm({
    place: quote ? `quote ${quote.id}` : `new quote ${start.cliente_id ?? ''}`,
    title: quote ? 'Editar cotización' : 'Nueva cotización',
    about: quote?.titulo,
    start,
    reopen: quote ? undefined : reopenFor('/taller/cotizaciones', start.cliente_id),
    record: quote && quoteRecord(quote.id),
    onClose: () => {
      // Discard the draft of a new client, so that it doesn't appear in the next quote.
      newClient.leave();
      onClose();
    },
  });
  // Prefetch the clients for the picker. Must precede `useChosenClient`: a prefetch skips a query
  // that is already in the cache.
  usePrefetchQuery(allClients);
  const client = useChosenClient(fields.cliente_id);
  const busy = form.saving || actions.preparing || newClient.saving;
  /** The request that creates the quote, if it is a new one. */
  const creation = useRef<Promise<Cotizacion>>(undefined);

  const choose = (cliente_id: number | null) => {
    change({ cliente_id });
    setPicker(null);
  };

  /** Whether the quote can be saved. If not, an alert says what is missing. */
  const isReady = () => {
    const work = describedLines(fields.lines);
    if (picker === 'nuevo') showAlert('Guarda o cancela el nuevo cliente primero');
    else if (!work.length) showAlert('Describe el trabajo que vas a cotizar');
    else if (!areReadable(work)) showAlert('Revisa las cantidades y los precios');
    else return true;
    return false;
  };
  /** Resolves once the screens have refetched. If it throws, the user has already been told why. */
  const save = async (): Promise<SentQuote> => {
    // After an expired session, the alerts of the form and of the PDF both offer a retry. The
    // second retry must not create the quote again.
    const made = await creation.current?.catch(() => undefined);
    if (made) return { ...quoteBody(fields), id: made.id };
    let id = quote?.id ?? 0;
    const make = async (now: QuoteForm) => {
      // The draft is empty if another retry has already saved the quote.
      if (!describedLines(now.lines).length) throw new Decided(false);
      creation.current = cotizaciones.crear(quoteBody(now));
      id = (await creation.current).id;
    };
    const advice = 'Cada línea necesita descripción, cantidad y precio.';
    const { saved, failure } = await form.save(make, advice);
    if (saved && id) return { ...quoteBody(fields), id };
    // The client may have accepted the quote meanwhile, so refetch the list behind the editor.
    if (quote) tellNews(true);
    // If the user declined in the question about a duplicate, there is no failure. `Decided` then
    // ends the action without an alert.
    throw failure ?? new Decided(saved);
  };
  const exportar = (byMail: boolean) =>
    isReady() && void actions.sendPdf(save, byMail ? mailQuotePdf : shareQuotePdf);
  const compartirEnlace = () => {
    if (canBeApproved(fields)) return void (isReady() && actions.sendForApproval(save));
    showAlert(
      'Completa el estimado',
      'Agrega un cliente y un trabajo con precio para enviarlo a aprobación.',
    );
  };

  return (
    <>
      <Formulario
        {...form.frame}
        guardando={busy}
        onCerrar={() => !newClient.saving && form.close()}
        onGuardar={() => isReady() && save().catch(() => undefined)}
      >
        {/* Lock the fields while this quote is saved, but not while another one's PDF is made. */}
        <SavingContext value={form.saving}>
          <Button
            kind="secondary"
            icon={fields.cliente_id === null ? undefined : 'person-outline'}
            title={
              fields.cliente_id === null ? '+ Agregar cliente' : client?.nombre || 'Cambiar cliente'
            }
            onPress={() => setPicker('buscar')}
          />
          <LineFields lines={fields.lines} onChange={(lines) => change({ lines })} />
          <View style={styles.total}>
            <AppText kind="heading">Total</AppText>
            <AppText kind="title">{dinero(totalOf(fields.lines))}</AppText>
          </View>
          <NotesField notes={fields.notas} onChange={(notas) => change({ notas })} />
          <WaysOut busy={busy} onLink={compartirEnlace} onPdf={exportar} />
        </SavingContext>
      </Formulario>
      {picker && (
        <ClientPicker
          tab={picker}
          // Choosing a client closes the picker. A tab change after that must not reopen it.
          onTab={(tab) => setPicker((now) => now && tab)}
          chosen={fields.cliente_id}
          onChoose={choose}
          newClient={newClient}
          onClose={() => setPicker(null)}
        />
      )}
    </>
  );
}

type WaysOutProps = { busy: boolean; onLink: () => void; onPdf: (byMail: boolean) => void };

/** The buttons for sending the quote: as a link for approval, as a PDF or by e-mail. */
const WaysOut = ({ busy, onLink, onPdf }: WaysOutProps) => (
  <View style={styles.actions}>
    <Button title="Compartir enlace para aprobar" disabled={busy} onPress={onLink} />
    <AppText kind="detail" style={styles.note}>
      Al aprobar, se crea el trabajo y la factura del anticipo del 50%.
    </AppText>
    <View style={styles.pair}>
      <Button
        kind="secondary"
        title="Compartir PDF"
        disabled={busy}
        style={styles.half}
        onPress={() => onPdf(false)}
      />
      <Button
        kind="secondary"
        title="Enviar por email"
        disabled={busy}
        style={styles.half}
        onPress={() => onPdf(true)}
      />
    </View>
  </View>
);

const styles = {
  total: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  actions: { gap: 10 },
  note: { textAlign: 'center' },
  pair: { flexDirection: 'row', gap: 10 },
  half: { flex: 1 },
} as const;
