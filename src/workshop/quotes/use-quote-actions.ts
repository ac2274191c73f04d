import { spanishMessage } from '@/core/api/errors';
import { showAlert } from '@/core/device/dialogs';
import { useOneAtATime } from '@/core/ui/use-one-at-a-time';
import { shareApprovalLink } from '@/workshop/documents/approval-link';
import type { SentQuote } from '@/workshop/documents/quote-pdf';

/** Saves what is in the editor. It fails once the person was told why. */
type Save = () => Promise<SentQuote>;

/**
 * Sends a quote out, once it is saved. The editor is gone by then, so this belongs to the screen
 * behind it. One thing happens at a time.
 */
export function useQuoteActions() {
  const { busy, run } = useOneAtATime();
  return {
    /** A quote is being saved to be sent, or its link or its PDF is being made. */
    preparing: busy,

    sendPdf: (save: Save, deliver: (quote: SentQuote) => Promise<void>) =>
      run(async () => {
        try {
          await deliver(await save());
        } catch (failure) {
          showAlert('No se pudo completar', spanishMessage(failure, 'Intenta de nuevo.'));
        }
      }),

    sendForApproval: (save: Save) =>
      run(async () => {
        try {
          const { id, titulo } = await save();
          await shareApprovalLink(id, titulo);
        } catch {
          showAlert(
            'No se pudo compartir',
            'Revisa el cliente, el precio y la vigencia del estimado.',
          );
        }
      }),
  };
}
