import { makeOnce, type Made, type Making } from '@/core/api/make-once';
import { askYesOrNo } from '@/core/device/dialogs';

type Creation<Row> = Omit<Making<Row>, 'ask'> & {
  /** What people know a record by, piece by piece. Some may be missing. */
  inWords: (row: Row) => (string | null | undefined)[];
};

/** Creates a record, and only once when the answer is lost. Where that is doubtful, the person is asked. */
export const createOnce = <Row extends Made>({ inWords, ...making }: Creation<Row>): Promise<Row> =>
  makeOnce({
    ...making,
    ask: (found) =>
      askYesOrNo({
        title: 'Is it saved already?',
        message: `The server’s answer got lost, and this is there now:\n\n${inWords(found).filter(Boolean).join(' · ')}\n\nIs it what you are saving?`,
        yes: 'Yes, this is it',
        no: 'No, save another',
      }),
  });
