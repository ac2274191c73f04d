import { API_URL } from '@/core/api/roots';
import { getToken } from '@/core/api/storage';
import { removeFile } from '@/core/device/cache-files';
import { download } from '@/core/device/downloads';
import { canComposeMail, composeMail } from '@/core/device/mail';
import { canShareFiles, shareFile } from '@/core/device/share';

const TYPE = 'application/pdf';

/** The recipient and the subject of a mail with a PDF. */
export type PdfMail = { destinatario?: string | null; titulo: string };

/**
 * Fetches a PDF from the server and hands it to the share sheet or, with `mail`, to the mail
 * composer. Throws an error with a message for the user. `name` is the file name without timestamp
 * and extension.
 */
export async function abrirPdf(path: string, name: string, mail?: PdfMail): Promise<void> {
  const token = await getToken();
  if (!token) throw new Error('Inicia sesión de nuevo.');
  if (mail && !(await canComposeMail())) {
    throw new Error(
      'Configura una cuenta de correo en tu teléfono o usa Compartir PDF para elegir tu aplicación de correo.',
    );
  }
  if (!mail && !(await canShareFiles())) {
    throw new Error('Compartir archivos no está disponible en este dispositivo.');
  }

  const file = `${name}-${Date.now()}.pdf`;
  const uri = await download(API_URL + path, file, {
    Authorization: `Bearer ${token}`,
    Accept: TYPE,
  });
  if (!uri) throw new Error('No se pudo generar el PDF. Intenta de nuevo.');
  try {
    if (mail) {
      await composeMail({
        to: mail.destinatario ? [mail.destinatario] : [],
        subject: mail.titulo,
        body: 'Te comparto la cotización adjunta. Quedo atento a tus comentarios.',
        attachments: [uri],
      });
    } else {
      await shareFile({ uri, name: file, type: TYPE }, 'Compartir cotización');
    }
  } catch (failure) {
    await removeFile(uri);
    throw failure;
  }
}
