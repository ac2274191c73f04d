import { spanishMessage } from '@/core/api/errors';
import { useJobs } from '@/core/ui/use-jobs';
import { shareApprovalLink } from '@/workshop/documents/approval-link';
import type { SentQuote } from '@/workshop/documents/quote-pdf';

/** Saves the editor's quote. If it throws, the user has already been told why. */
type Save = () => Promise<SentQuote>;

/**
 * Saves a quote and then sends it, one at a time. The sending outlives the editor, which closes on
 * saving.
 */
export function useQuoteActions() {
  const { busy, run } = useJobs('own quote to send', 'Cotización');
  const send = (
    save: Save,
    deliver: (quote: SentQuote) => Promise<void>,
    failed: string,
    whyNot: string | ((failure: unknown) => string),
  ) => {
    let saved: SentQuote | undefined;
    const act = async () => {
      // If the quote was saved but not delivered, a retry only delivers it.
      saved = saved ?? (await save());
      await deliver(saved);
    };
    return run('send', act, failed, { whyNot });
  };

  return {
    /** Whether a quote is being saved for sending, or its link or PDF is being prepared. */
    preparing: busy,

    sendPdf: (save: Save, deliver: (quote: SentQuote) => Promise<void>) =>
      send(save, deliver, 'No se pudo completar', (failure) =>
        spanishMessage(failure, 'Intenta de nuevo.'),
      ),

    sendForApproval: (save: Save) =>
      send(
        save,
        ({ id, titulo }) => shareApprovalLink(id, titulo),
        'No se pudo compartir',
        'Revisa el cliente, el precio y la vigencia del estimado.',
      ),
  };
}
