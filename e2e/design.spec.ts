/*
 * Sends a design request with a photo, lets the first attempt fail after the form has been closed,
 * and sends it again from the reopened form. It then opens the design tool in its iframe and
 * leaves it, which must lead back to the list of designs.
 */
import { choosePhoto } from './app';
import { expect, test } from './test';

test('an owner asks for a design with a photo, and works in the design tool', async ({
  openAs,
  server,
}) => {
  const page = await openAs('marta@example.com', '/taller/disenos');
  const create = page.getByRole('button', { name: 'Nuevo' });
  const save = page.getByRole('button', { name: 'Guardar' });
  await create.click();
  // The spaces around the name are deliberate input: the reopened form must show them as typed,
  // while the request that is sent carries “Booth en L” without them.
  await page.getByLabel('Pieza').fill(' Booth en L ');
  await page.getByRole('radio', { name: 'Sólo 3D' }).click();
  await page.getByLabel('Alto').fill('120');
  await choosePhoto(page, () => page.getByRole('button', { name: 'Agregar foto' }).click());
  await expect(page.getByRole('button', { name: 'Quitar foto 1' })).toBeVisible();

  // If the request fails after the user has closed the form, the reopened form still has the input.
  server.fail('POST', '/taller/disenos', 500);
  // Together with the failure above, this delays the error until the form has been cancelled.
  const answer = server.hold('/taller/disenos');
  await save.click();
  await page.getByRole('button', { name: 'Cancelar', exact: true }).click();
  answer();
  await page.getByRole('alertdialog', { name: 'No se pudo enviar' }).getByText('Ahora no').click();
  await create.click();
  await expect(page.getByLabel('Pieza')).toHaveValue(' Booth en L ');
  await save.click();
  await page.getByRole('alertdialog', { name: 'Pedido enviado' }).getByText('OK').click();
  // Just the height was entered, so the missing measure shows as a question mark: 120×? cm.
  await expect(page.getByRole('button', { name: /Booth en L.*120×\? cm/ })).toBeVisible();
  // The failed attempt was a POST too, so the last one is taken. Its single File shows that the
  // photo also survived the closing of the form.
  const sent = server.requests.filter(({ method }) => method === 'POST').at(-1)!;
  expect(sent.body).toMatchObject({ pieza: 'Booth en L', 'referencias[]': [expect.any(File)] });

  await page.getByRole('button', { name: /Crear diseño 3D/ }).click();
  const tool = page.frameLocator('iframe[title="Moldara"]');
  await expect(tool.getByText('Tapicería Los Álamos')).toBeVisible();
  await expect(tool.getByRole('button', { name: 'taburete' })).toHaveAttribute(
    'aria-pressed',
    'true',
  );
  await tool.getByRole('button', { name: 'Salir' }).click();
  await expect(create).toBeVisible();
  await expect(page).toHaveURL(/\/taller\/disenos$/);
});
