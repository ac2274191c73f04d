import type { FileEntry } from '@/corvane/records/files/file-records';

const sourceOf = ({ source }: FileEntry) => (source ?? '').toLowerCase();

export const nameOf = ({ name, name_file, filename }: FileEntry): string =>
  name || name_file || filename || '';

export const isReceipt = (file: FileEntry): boolean => sourceOf(file) === 'receipt';

/**
 * Whether a file is an estimate, an invoice or the like. Older files are recognised only by name,
 * such as "Q-3051.pdf".
 */
export const isFinancial = (file: FileEntry): boolean =>
  !isReceipt(file) &&
  (['estimate', 'invoice'].includes(sourceOf(file)) ||
    /^(?:[QEIR]-|O-\d+\.pdf$)/i.test(nameOf(file)));

/** The number that identifies a receipt to the server, read from a caption such as "Receipt #10421". */
export const receiptNumber = ({ source_label }: FileEntry): string | null =>
  /#(\d+)/.exec(source_label ?? '')?.[1] ?? null;
