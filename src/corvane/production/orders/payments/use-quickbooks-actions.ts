import { useState } from 'react';

import { askToConfirm, showAlert } from '@/core/device/dialogs';
import { useOneAtATime } from '@/core/ui/use-one-at-a-time';
import { failureWords } from '@/corvane/kit/data/failure-words';
import {
  createInQuickBooks,
  deleteInQuickBooks,
  emailFromQuickBooks,
} from '@/corvane/records/invoices/quickbooks';

type Id = number | string;

type Deed = {
  /** Tells which button is busy. */
  key: string;
  title: string;
  message: string;
  action: string;
  destructive?: boolean;
  send: () => Promise<unknown>;
  done: [title: string, message: string];
  failed: [title: string, message: string];
};

/** What can be done with an order's invoices in QuickBooks: one thing at a time, after a question. */
export function useQuickBooksActions(orderId: string) {
  const { busy, run } = useOneAtATime();
  const [key, setKey] = useState('');

  const perform = async ({ key, title, message, action, destructive, ...deed }: Deed) => {
    if (!(await askToConfirm({ title, message, action, cancel: 'Cancel', destructive }))) return;
    await run(async () => {
      setKey(key);
      try {
        await deed.send();
      } catch (failure) {
        const [what, why] = deed.failed;
        return showAlert(what, failureWords(failure, why));
      }
      showAlert(...deed.done);
    });
  };

  return {
    running: busy ? key : null,
    /** Nothing is to be done twice because what was done doesn't show yet. */
    rest: busy,
    create: (localInvoiceId: Id) =>
      perform({
        key: `create ${localInvoiceId}`,
        title: 'Create in QuickBooks',
        message: 'Create this invoice in QuickBooks now?',
        action: 'Create',
        send: () => createInQuickBooks(orderId, localInvoiceId),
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
        failed: ['Send failed', 'QuickBooks could not send the invoice.'],
      }),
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
