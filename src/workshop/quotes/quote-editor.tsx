import { usePrefetchQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { View } from 'react-native';

import { showAlert } from '@/core/device/dialogs';
import { AppText } from '@/core/ui/app-text';
import { Button } from '@/core/ui/button';
import { Formulario } from '@/core/ui/form-sheet';
import { SavingContext } from '@/core/ui/saving-context';
import { mailQuotePdf, shareQuotePdf } from '@/workshop/documents/quote-pdf';
import { dinero } from '@/workshop/records/money';
import { allClients } from '@/workshop/records/queries';
import type { Cotizacion } from '@/workshop/records/types';

import { ClientPicker, type PickerTab } from './client-picker';
import { LineFields } from './line-fields';
import { NotesField } from './notes-field';
import { canBeApproved, describedLines, totalOf, type QuoteForm } from './quote-form';
import { useChosenClient } from './use-chosen-client';
import type { QuoteDraft, useQuoteActions } from './use-quote-actions';

type Props = {
  /** What it opens with. */
  start: QuoteDraft;
  actions: ReturnType<typeof useQuoteActions>;
  onClose: () => void;
};

/** Writes a quote, saves it, and sends it out. What it holds is gone when it closes. */
export function QuoteEditor({ start: { quote, form: initial }, actions, onClose }: Props) {
  const [form, setForm] = useState(initial);
  const [picker, setPicker] = useState<PickerTab | null>(null);
  const [savingClient, setSavingClient] = useState(false);
  // By the time a client is looked for, the list is there. It has to be the first to ask for it.
  usePrefetchQuery(allClients);
  const client = useChosenClient(form.cliente_id);
  const { saving } = actions;
  const busy = actions.busy || savingClient;

  const change = (part: Partial<QuoteForm>) => setForm((now) => ({ ...now, ...part }));
  const choose = (cliente_id: number | null) => {
    change({ cliente_id });
    setPicker(null);
  };
  const cerrar = () => {
    // A save that fails finds everything still in its place.
    if (!saving && !savingClient) onClose();
  };

  /** Whether there is something to save; if not, it says what is missing. */
  const isReady = () => {
    const hasWork = describedLines(form.lines).length > 0;
    if (picker === 'nuevo') showAlert('Guarda o cancela el nuevo cliente primero');
    else if (!hasWork) showAlert('Describe el trabajo que vas a cotizar');
    return picker !== 'nuevo' && hasWork;
  };
  const guardar = async () => {
    if (isReady()) await actions.save({ quote, form }, onClose);
  };
  const exportar = (byMail: boolean) => {
    const deliver = (saved: Cotizacion) =>
      byMail ? mailQuotePdf(saved, client?.email) : shareQuotePdf(saved);
    if (isReady()) void actions.sendPdf({ quote, form }, onClose, deliver);
  };
  const compartirEnlace = () => {
    if (canBeApproved(form)) return void actions.sendForApproval({ quote, form }, onClose);
    showAlert(
      'Completa el estimado',
      'Agrega un cliente y un trabajo con precio para enviarlo a aprobación.',
    );
  };

  return (
    <>
      <Formulario
        visible
        titulo={quote ? 'Editar cotización' : 'Nueva cotización'}
        guardando={busy}
        onCerrar={cerrar}
        onGuardar={guardar}
      >
        {/* The PDF of an earlier quote may still be on its way: that doesn't keep this one waiting. */}
        <SavingContext value={saving}>
          <Button
            kind="secondary"
            icon={form.cliente_id === null ? undefined : 'person-outline'}
            title={
              form.cliente_id === null ? '+ Agregar cliente' : client?.nombre || 'Cambiar cliente'
            }
            onPress={() => setPicker('buscar')}
          />
          <LineFields lines={form.lines} onChange={(lines) => change({ lines })} />
          <View style={styles.total}>
            <AppText kind="heading">Total</AppText>
            <AppText kind="title">{dinero(totalOf(form.lines))}</AppText>
          </View>
          <NotesField notes={form.notas} onChange={(notas) => change({ notas })} />
          <View style={styles.actions}>
            <Button
              title="Compartir enlace para aprobar"
              disabled={busy}
              onPress={compartirEnlace}
            />
            <AppText kind="detail" style={styles.note}>
              Al aprobar, se crea el trabajo y la factura del anticipo del 50%.
            </AppText>
            <View style={styles.pair}>
              <Button
                kind="secondary"
                title="Compartir PDF"
                disabled={busy}
                style={styles.half}
                onPress={() => exportar(false)}
              />
              <Button
                kind="secondary"
                title="Enviar por email"
                disabled={busy}
                style={styles.half}
                onPress={() => exportar(true)}
              />
            </View>
          </View>
        </SavingContext>
      </Formulario>
      {picker && (
        <ClientPicker
          tab={picker}
          onTab={setPicker}
          chosen={form.cliente_id}
          onChoose={choose}
          saving={savingClient}
          onSaving={setSavingClient}
          onClose={() => setPicker(null)}
        />
      )}
    </>
  );
}

const styles = {
  total: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  actions: { gap: 10 },
  note: { textAlign: 'center' },
  pair: { flexDirection: 'row', gap: 10 },
  half: { flex: 1 },
} as const;
