/*
 * Checks that the plain documents exclude receipts, financial files and proposals, whether the
 * name or the source gives them away.
 */
import type { FileEntry } from '@/corvane/records/files/file-records';

import { plainDocuments } from './plain-documents';

test('documents with a tab of their own are left out', () => {
  const named = (name: string, source?: string): FileEntry => ({ name, source });
  const hidden = [
    named('O-12.pdf'),
    named('q-7.pdf'),
    named('R-3.PDF'),
    named('P-1.pdf'),
    named('Deposit.pdf', 'Invoice'),
    named('Paid.pdf', 'receipt'),
    named('Offer.pdf', 'Proposal'),
    named(' booths FOR lumen.pdf '),
  ];
  // "O-12.pdf" is hidden but "O-12-rev.pdf" is not, so the prefix alone doesn't make a file
  // financial.
  const shown = [named('O-12-rev.pdf'), named('Quote.pdf')];
  expect(plainDocuments([...hidden, ...shown], 'Booths for Lumen.pdf')).toEqual(shown);
  expect(plainDocuments([named('')], '')).toHaveLength(1);
});
