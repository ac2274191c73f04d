/*
 * Shows an action sheet for one material or vendor, to open, edit or delete it. The sheet is
 * visible while the row isn't null, so the caller that holds the row also controls the sheet. A
 * choice first calls onClose and then acts on the row; deletion runs as a job that asks for
 * confirmation.
 */
import { deleteRecord } from '@/core/api/carry-out';
import { useJobs } from '@/corvane/kit/data/use-jobs';
import { capitalised } from '@/corvane/kit/format/words';
import { ActionRow } from '@/corvane/kit/ui/action-row';
import { ActionSheet } from '@/corvane/kit/ui/action-sheet';

import type { Supply, SupplyKind } from './supply';

type Props<Row extends Supply> = {
  kind: SupplyKind<Row>;
  /** The row that was long-pressed. */
  row: Row | null;
  onClose: () => void;
  onOpen: (row: Row) => void;
  onEdit: (row: Row) => void;
};

export function SupplyMenu<Row extends Supply>(props: Props<Row>) {
  const { kind, row, onClose, onOpen, onEdit } = props;
  // Null without a row and possibly empty with one. The texts then fall back to the kind and id,
  // such as "Vendor #12".
  const name = row && kind.nameOf(row);
  const { run } = useJobs(
    `${kind.noun} ${row?.id}`,
    name || `${capitalised(kind.noun)} #${row?.id}`,
  );
  // The caller may clear its row in onClose. The action still gets the right one, because this
  // closure keeps the row of its own render.
  const choose = (action: (chosen: Row) => void) => () => {
    onClose();
    if (row) action(row);
  };

  const remove = ({ id }: Row) =>
    void run('delete', () => deleteRecord(kind.recordPath(id!)), 'Error', {
      whyNot: `Failed to delete ${kind.noun}`,
      ask: {
        title: `Delete ${kind.noun}`,
        message: `Delete ${name || `#${id}`}? This cannot be undone.`,
        action: 'Delete',
        destructive: true,
      },
    });

  return (
    <ActionSheet
      visible={row !== null}
      title={name || `${capitalised(kind.noun)} #${row?.id}`}
      onClose={onClose}
    >
      <ActionRow icon="open-outline" label="Open" onPress={choose(onOpen)} />
      <ActionRow icon="create-outline" label="Edit" onPress={choose(onEdit)} />
      <ActionRow icon="trash-outline" label="Delete" tone="danger" onPress={choose(remove)} />
    </ActionSheet>
  );
}
