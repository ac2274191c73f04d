import { spanishMessage } from '@/core/api/errors';
import { useJobs } from '@/core/ui/use-jobs';
import { shareApprovalLink } from '@/workshop/documents/approval-link';
import type { SentQuote } from '@/workshop/documents/quote-pdf';

/** Saves what is in the editor. It fails once the person was told why. */
type Save = () => Promise<SentQuote>;

/** Sends a quote out, once it is saved. The editor is gone by then, and one thing happens at a time. */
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
      // Another try doesn't save it again.
      saved = saved ?? (await save());
      await deliver(saved);
    };
    return run('send', act, failed, { whyNot });
  };

  return {
    /** A quote is being saved to be sent, or its link or its PDF is being made. */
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
