/*
 * Turns photos of furniture into a quote with prices entered by the user, and then into a PDF that
 * is previewed and shared. The order of the steps matters, since the prices rest on an analysis of
 * the photos and the PDF rests on the prices. In between, the test changes tabs and makes requests
 * fail or wait, to check that the input is kept and nothing opens at the wrong time.
 */
import type { Page } from '@playwright/test';
import { readFile } from 'node:fs/promises';

import { expect, test } from './test';

const LOGO = 'assets/images/velmora-logo.png';
const ANALYSIS = '/velmora/estimado-ia/partidas/analizar';
const DOCUMENT = '/velmora/estimado-ia/partidas/pdf';

/**
 * Waiting for the file chooser has to start before the click, or its event could be missed. The
 * same image is chosen count times. The last check counts all photos of the line, so the line must
 * have none beforehand.
 */
async function addPhotos(page: Page, line: number, count: number) {
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: `Agregar fotos a partida ${line}` }).click();
  await (await chooser).setFiles(Array(count).fill(LOGO));
  const photos = page.getByRole('button', { name: new RegExp(`^Quitar foto .* partida ${line}$`) });
  await expect(photos).toHaveCount(count);
}

test('three photos become a quote with prices of one’s own, and its PDF is shared', async ({
  openAs,
  server,
}) => {
  const page = await openAs('marta@example.com', '/cotizar');
  await page.getByLabel('Descripción 1').fill('Retapizar seis sillas de comedor');
  await page.getByLabel('Cantidad 1').fill('6');
  await addPhotos(page, 1, 2);
  await page.getByRole('button', { name: 'Agregar otro mueble' }).click();
  await page.getByLabel('Descripción 2').fill('Cambiar la tela de un sillón');
  await addPhotos(page, 2, 1);

  // The quote can't be created while the photo picker is open, because new photos would make its
  // prices invalid.
  const create = page.getByRole('button', { name: 'Crear estimado' });
  const gallery = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: 'Agregar fotos a partida 2' }).click();
  await expect(create).toBeDisabled();
  // Choosing no files closes the picker without changing the photos.
  await (await gallery).setFiles([]);

  // The input is kept after a change of tabs and after a failed request.
  await page.getByRole('tab', { name: 'Directorio' }).click();
  await page.getByRole('tab', { name: 'Cotizar' }).click();
  server.fail('POST', ANALYSIS, 503, { body: { message: 'Hay muchas solicitudes.' } });
  await create.click();
  await expect(page.getByText('Hay muchas solicitudes.')).toBeInViewport();
  await create.click();

  await expect(page.getByRole('heading', { name: 'Tu estimado' })).toBeVisible();
  const preview = page.getByRole('button', { name: 'Ver PDF' });
  await expect(preview).toBeDisabled();
  await page.getByLabel('Nombre del cliente').fill('Hotel Castaño');
  // A comma is accepted as the decimal separator.
  await page.getByLabel('Precio unitario 1').fill('1500,50');
  await page.getByLabel('Precio unitario 2').fill('4000');
  // Six chairs at 1500.50 make 9003, and one armchair at 4000 brings the total to 13,003. The
  // second quantity was never filled in and counts as 1.
  await expect(page.getByText('13,003.00 MXN')).toBeVisible();

  // The PDF preview doesn't open while the user is on another tab.
  const send = server.hold(DOCUMENT);
  // The test returns to the quote only after the whole PDF has arrived. Otherwise the preview
  // could simply open late, and the case of an answer on another tab would go untested.
  const arrival = page.waitForResponse((answer) => answer.url().includes(DOCUMENT) && answer.ok());
  await preview.click();
  await page.getByRole('tab', { name: 'Directorio' }).click();
  send();
  await (await arrival).finished();
  await page.getByRole('tab', { name: 'Cotizar' }).click();
  await expect(
    page.frameLocator('[title="Tu estimado"]').getByRole('img', { name: '1 / 1' }),
  ).toBeVisible();
  const file = page.waitForEvent('download');
  await page.getByRole('button', { name: 'Compartir' }).click();
  const pdf = await readFile(await (await file).path());
  // Every PDF file starts with this signature, so an error page saved as a file would fail here.
  expect(pdf.subarray(0, 5).toString()).toBe('%PDF-');

  // The prices depend on the photos. If one is removed, the quote has to be analysed again.
  await page.getByRole('button', { name: 'Editar' }).click();
  await page.getByRole('button', { name: 'Quitar foto 2 de partida 1' }).click();
  await expect(create).toBeEnabled();
});
