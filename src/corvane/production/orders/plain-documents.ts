import type { FileEntry } from '@/corvane/records/files/file-records';

import { isFinancial, isReceipt, nameOf } from './payments/order-documents';

/** An order's files without those that other tabs show. `proposal` is the current proposal's file name. */
export function plainDocuments(files: FileEntry[], proposal?: string | null): FileEntry[] {
  const current = plain(proposal);
  const isProposal = (file: FileEntry) =>
    plain(file.source) === 'proposal' ||
    /^P-/i.test(nameOf(file)) ||
    (current !== '' && plain(nameOf(file)) === current);
  return files.filter((file) => !isReceipt(file) && !isFinancial(file) && !isProposal(file));
}

const plain = (text: string | null | undefined) => (text ?? '').trim().toLowerCase();
