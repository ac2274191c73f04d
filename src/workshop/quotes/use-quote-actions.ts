import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import { spanishMessage } from '@/core/api/errors';
import { showAlert } from '@/core/device/dialogs';
import { useOneAtATime } from '@/core/ui/use-one-at-a-time';
import { shareApprovalLink } from '@/workshop/documents/approval-link';
import { refreshWorkshop } from '@/workshop/records/queries';
import { cotizaciones } from '@/workshop/records/resources';
import type { Cotizacion } from '@/workshop/records/types';

import { quoteBody, type QuoteForm } from './quote-form';

/** What is written of a quote, and the one that it changes. */
export type QuoteDraft = { quote?: Cotizacion; form: QuoteForm };

/**
 * Saves a quote, and sends it out once it is saved. The editor is gone by then, so this belongs to
 * the screen behind it. One thing happens at a time.
 */
export function useQuoteActions() {
  const cache = useQueryClient();
  const { busy, run } = useOneAtATime();
  const [saved, setSaved] = useState(false);

  /** Resolves once all that is on screen is read again. */
  const save = async ({ quote, form }: QuoteDraft, onSaved: () => void): Promise<Cotizacion> => {
    setSaved(false);
    const body = quoteBody(form);
    const answer = quote ? cotizaciones.actualizar(quote.id, body) : cotizaciones.crear(body);
    const stored = await answer.catch((failure) => {
      showAlert('No se pudo guardar', 'Cada línea necesita descripción, cantidad y precio.');
      throw failure;
    });
    await refreshWorkshop(cache);
    setSaved(true);
    onSaved();
    return stored;
  };

  return {
    busy,
    /** What was written is on its way. */
    saving: busy && !saved,
    /** It is saved, and its link or its PDF is being made. */
    preparing: busy && saved,

    save: (draft: QuoteDraft, onSaved: () => void) =>
      run(() => save(draft, onSaved).catch(() => undefined)),

    sendPdf: (
      draft: QuoteDraft,
      onSaved: () => void,
      deliver: (quote: Cotizacion) => Promise<void>,
    ) =>
      run(async () => {
        try {
          await deliver(await save(draft, onSaved));
        } catch (failure) {
          showAlert('No se pudo completar', spanishMessage(failure, 'Intenta de nuevo.'));
        }
      }),

    sendForApproval: (draft: QuoteDraft, onSaved: () => void) =>
      run(async () => {
        try {
          const { id, titulo } = await save(draft, onSaved);
          await shareApprovalLink(cache, id, titulo);
        } catch {
          showAlert(
            'No se pudo compartir',
            'Revisa el cliente, el precio y la vigencia del estimado.',
          );
        }
      }),
  };
}
