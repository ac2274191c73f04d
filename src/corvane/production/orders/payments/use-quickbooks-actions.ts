/*
 * Wraps the QuickBooks requests for an order's invoices in one shared flow. Each action describes
 * itself as a `Deed`, and `perform` passes it to the job runner with its question and its failure
 * text, then announces success. Callers read `running` to find the busy button and `rest` to
 * disable the others.
 */
import { showAlert } from '@/core/device/dialogs';
import { mailFailureWords } from '@/corvane/kit/data/failure-words';
import { useJobs, type Question } from '@/corvane/kit/data/use-jobs';
import {
  createInQuickBooks,
  deleteInQuickBooks,
  emailFromQuickBooks,
} from '@/corvane/records/invoices/quickbooks';

type Id = number | string;

/**
 * The fields inherited from `Question` are the wording of the confirmation. A failure message may
 * be a function, which derives the text from the failure itself.
 */
type Deed = Question & {
  /** Identifies the button that shows as busy. */
  key: string;
  send: () => Promise<unknown>;
  done: [title: string, message: string];
  failed: [title: string, message: string | ((failure: unknown) => string)];
};

/** The QuickBooks actions on an order's invoices. They run one at a time, after a confirmation. */
export function useQuickBooksActions(orderId: string) {
  const { busy, running, run } = useJobs(`invoices of order ${orderId}`, `Order #${orderId}`);

  // Whatever remains after the four named fields is the question, so a field added to `Deed` for
  // another purpose must be taken out here too.
  const perform = async ({ key, send, done, failed, ...ask }: Deed) => {
    const [title, whyNot] = failed;
    // The success alert depends on a truthy result from `run`, so any other outcome shows none.
    if (await run(key, send, title, { whyNot, ask })) showAlert(...done);
  };

  return {
    running,
    rest: busy,
    // `inactiveId` is the invoice's existing QuickBooks id, if it has one. The key uses the local
    // id, since an invoice not yet in QuickBooks has no other.
    create: (localInvoiceId: Id, inactiveId?: Id | null) =>
      perform({
        key: `create ${localInvoiceId}`,
        title: 'Create in QuickBooks',
        message: 'Create this invoice in QuickBooks now?',
        action: 'Create',
        send: () => createInQuickBooks(orderId, localInvoiceId, inactiveId),
        done: ['Created', 'Invoice created in QuickBooks.'],
        failed: ['Create failed', 'QuickBooks could not create the invoice.'],
      }),
    email: (qbInvoiceId: Id) =>
      perform({
        key: `email ${qbInvoiceId}`,
        title: 'Email invoice',
        message: 'Ask QuickBooks to email this invoice to the customer?',
        action: 'Send',
        send: () => emailFromQuickBooks(orderId, qbInvoiceId),
        done: ['Sent', 'QuickBooks is emailing the invoice.'],
        failed: ['Send failed', mailFailureWords('QuickBooks could not send the invoice.')],
      }),
    // Takes the local id, unlike `email`, which takes the QuickBooks one.
    remove: (localInvoiceId: Id) =>
      perform({
        key: `delete ${localInvoiceId}`,
        title: 'Delete in QuickBooks',
        message: 'Delete this invoice from QuickBooks?',
        action: 'Delete',
        destructive: true,
        send: () => deleteInQuickBooks(localInvoiceId),
        done: ['Deleted', 'QuickBooks invoice deleted.'],
        failed: ['Delete failed', 'Could not delete the QuickBooks invoice.'],
      }),
  };
}

export type QuickBooksActions = ReturnType<typeof useQuickBooksActions>;
