import type { Doubt } from '@/core/api/make-once';
import { askYesOrNo } from '@/core/device/dialogs';

/** Asks the member whether a record that the server never confirmed is already saved. */
export const askWhetherSaved = ({
  what,
  isThere,
  getsCorrection,
}: Doubt): Promise<boolean | null> =>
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
  );
