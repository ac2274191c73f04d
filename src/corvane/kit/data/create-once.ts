import { makeOnce, type Doubt, type Made, type Making } from '@/core/api/make-once';
import { askYesOrNo } from '@/core/device/dialogs';

type Creation<Row> = Omit<Making<Row>, 'ask' | 'make'> & {
  /** Learns whether the person was just asked about what is there by now. */
  make: (wasAsked: boolean) => Promise<Row>;
};

/** Creates a record, and only once when the server doesn't confirm it. Where that is doubtful, the person is asked. */
export function createOnce<Row extends Made>({ make, ...making }: Creation<Row>): Promise<Row> {
  let wasAsked = false;
  const ask = ({ what, isThere, getsCorrection }: Doubt) => {
    wasAsked = true;
    return askYesOrNo(
      isThere
        ? {
            title: 'Is it saved already?',
            message: `The server didn’t confirm it, and this is there now:\n\n${what}\n\nIs it what you are saving? Then ${getsCorrection ? 'it gets what you have corrected' : 'it stays as it is'}.`,
            yes: 'Yes, this is it',
            no: 'No, save another',
          }
        : {
            title: 'Is it saved already?',
            message: `The server didn’t confirm this, and nobody can tell yet whether it is there:\n\n${what}`,
            yes: "Don't save it again",
            no: 'No, save it',
          },
    );
  };
  return makeOnce({ ...making, ask, make: () => make(wasAsked) });
}
