/*
 * Tests of `abrirPdf` with the storage, cache, download, mail and share modules mocked. The set-up
 * before each test lets the steps succeed, so a test overrides only the answers it is about. They
 * cover both ways out, the messages for three obstacles, and what happens to the downloaded file
 * when handing it on fails.
 */
import { getToken } from '@/core/api/storage';
import { removeFile } from '@/core/device/cache-files';
import { download } from '@/core/device/downloads';
import { canComposeMail, composeMail } from '@/core/device/mail';
import { canShareFiles, shareFile } from '@/core/device/share';

import { abrirPdf } from './open-pdf';

jest.mock('@/core/api/storage');
jest.mock('@/core/device/cache-files');
jest.mock('@/core/device/downloads');
jest.mock('@/core/device/mail');
jest.mock('@/core/device/share');

const PATH = '/taller/cotizaciones/7/pdf';
const mail = { titulo: 'Cotización: Sofá' };

beforeEach(() => {
  // The reset also drops answers set by the previous test, so the defaults below have to come
  // after it.
  jest.resetAllMocks();
  jest.mocked(getToken).mockResolvedValue('t');
  jest.mocked(download).mockResolvedValue('file:///x.pdf');
  jest.mocked(canShareFiles).mockResolvedValue(true);
  jest.mocked(canComposeMail).mockResolvedValue(true);
});

test('a document goes to the share sheet or to the mail program, whichever is asked for', async () => {
  // Without `mail`, a phone that has no mail account must still be able to share.
  jest.mocked(canComposeMail).mockResolvedValue(false);
  await abrirPdf(PATH, 'Cotizacion-7');
  expect(download).toHaveBeenCalledWith(
    expect.stringMatching(/\/api\/v1\/taller\/cotizaciones\/7\/pdf$/),
    expect.stringMatching(/^Cotizacion-7-\d+\.pdf$/),
    { Authorization: 'Bearer t', Accept: 'application/pdf' },
  );
  expect(shareFile).toHaveBeenCalledTimes(1);

  jest.mocked(canComposeMail).mockResolvedValue(true);
  // The other way round: with `mail`, a missing share sheet must not matter. `mail` has no
  // `destinatario`, hence the empty `to` below.
  jest.mocked(canShareFiles).mockResolvedValue(false);
  await abrirPdf(PATH, 'Cotizacion-7', mail);
  expect(composeMail).toHaveBeenCalledWith(
    expect.objectContaining({ to: [], subject: mail.titulo, attachments: ['file:///x.pdf'] }),
  );
});

test.each([
  ['no session', () => jest.mocked(getToken).mockResolvedValue(null), 'Inicia sesión de nuevo.'],
  [
    'a refusing server',
    () => jest.mocked(download).mockResolvedValue(null),
    'No se pudo generar el PDF. Intenta de nuevo.',
  ],
  [
    'no share sheet',
    () => jest.mocked(canShareFiles).mockResolvedValue(false),
    'Compartir archivos no está disponible en este dispositivo.',
  ],
])('%s is told', async (_, prepare, text) => {
  // Runs after `beforeEach`, so its answer replaces the default one.
  prepare();
  await expect(abrirPdf(PATH, 'x')).rejects.toThrow(text);
});

test('a file that could not be handed on is removed', async () => {
  // The download has succeeded by now, so a file is left to remove, and the caller must still get
  // the original error.
  jest.mocked(shareFile).mockRejectedValue(new Error('busy'));
  await expect(abrirPdf(PATH, 'x')).rejects.toThrow('busy');
  expect(removeFile).toHaveBeenCalledWith('file:///x.pdf');
});
