/*
 * Turns receipt files into rows with a name, a date and up to two buttons. Viewing depends on the
 * file's address and sending on a receipt number taken from the file, so a row may offer one, both
 * or neither. Opening happens here, while sending is left to the parent.
 */
import { formatDate } from '@/corvane/kit/format/written-dates';
import { Button } from '@/corvane/kit/ui/button';
import { Card } from '@/corvane/kit/ui/card';
import type { FileEntry } from '@/corvane/records/files/file-records';

import { Actions, PartRow } from './invoice-frame';
import { openReceipt } from './open-address';
import { nameOf, receiptNumber } from './order-documents';

/**
 * `receiptId` is the number that `receiptNumber` finds, not the id of the file record.
 */
type Props = { receipts: FileEntry[]; onSend: (receiptId: string) => void };

/** Lists an order's receipt documents, with buttons to view and email them. */
export const ReceiptsCard = ({ receipts, onSend }: Props) => (
  <Card title="Receipts">
    {receipts.map((file, i) => {
      const { id, url, created_at } = file;
      // A nameless file is numbered by its position, so the first row becomes "Receipt 1". That
      // number is unrelated to the one used for sending.
      const name = nameOf(file) || `Receipt ${i + 1}`;
      const number = receiptNumber(file);
      return (
        <PartRow
          key={id ?? i}
          title={name}
          detail={created_at ? formatDate(created_at) : undefined}
        >
          {(url || number) && (
            <Actions>
              {url && (
                <Button
                  title="View"
                  label={`View ${name}`}
                  kind="secondary"
                  compact
                  onPress={() => openReceipt(url)}
                />
              )}
              {number && (
                <Button
                  title="Send"
                  label={`Send ${name}`}
                  kind="secondary"
                  compact
                  onPress={() => onSend(number)}
                />
              )}
            </Actions>
          )}
        </PartRow>
      );
    })}
  </Card>
);
