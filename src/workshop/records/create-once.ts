import { isRecord } from '@/core/api/answers';
import { makeOnce, type Making } from '@/core/api/make-once';
import { askYesOrNo } from '@/core/device/dialogs';
import { queryClient } from '@/core/query/query-client';

type Creation<Row> = Pick<Making<Row>, 'list' | 'inWords' | 'correct'> & {
  /** Where the cache keeps the lists that the new record belongs to. */
  family: string[];
  body: object;
  send: () => Promise<Row>;
};

/** Creates a record, and only once when the server doesn't confirm it. */
export const createOnce = <Row extends { id: number }>(creation: Creation<Row>): Promise<Row> => {
  const { family, body, send, list, inWords, correct } = creation;
  return makeOnce({
    kind: family.join(' '),
    sent: body,
    make: send,
    list,
    inWords,
    correct,
    newest: newestRead(family),
    ask: ({ what, isThere, getsCorrection }) =>
      askYesOrNo(
        isThere
          ? {
              title: '¿Ya está guardado?',
              message: `El servidor no lo confirmó, y esto ya está ahí:\n\n${what}\n\n¿Es lo que estás guardando? Entonces ${getsCorrection ? 'queda con lo que corregiste' : 'se queda como está'}.`,
              yes: 'Sí, es esto',
              no: 'No, guardar otro',
            }
          : {
              title: '¿Ya está guardado?',
              message: `El servidor no confirmó esto, y todavía no se puede saber si está ahí:\n\n${what}`,
              yes: 'No guardarlo otra vez',
              no: 'No está, guardarlo',
            },
      ),
  });
};

/** The newest id in the lists that were read. */
function newestRead(family: string[]): number {
  const lists = queryClient
    .getQueriesData({ queryKey: family })
    .map(([, data]) => (isRecord(data) ? (data.rows ?? data.events) : data))
    .filter(Array.isArray);
  return Math.max(0, ...lists.flat().map(({ id }) => Number(id) || 0));
}
