/*
 * Tests the workshop's home screen: its totals, how it recovers from a failed list, and how it
 * picks up changes made in the screens opened from it. Each test goes from the home into a screen,
 * changes something and returns, because the return is what brings the home up to date. The
 * expected count of clients comes from the server's world, not from a fixed number.
 */
import { choosePhoto } from './app';
import { expect, test } from './test';

test('the home adds up the workshop, and follows what is done in its screens', async ({
  openAs,
  server,
}) => {
  // Counts requests of any method to the list's path, not only successful ones.
  const reads = (list: string) => server.requests.filter(({ path }) => path === `/taller/${list}`);
  // Two failures in a row, so one silent repeat by the app would still leave the dash in place of
  // the count.
  server.fail('GET', '/taller/clientes', 500, { times: 2 });
  const page = await openAs('marta@example.com', '/negocio/2');
  // Only the beginning of the name is matched, so the same locator works with the dash and with
  // any number.
  const clients = page.getByRole('button', { name: /^Contactos: / });
  const count = server.world.clients.filter(({ taller }) => taller === 2).length;
  // `\s` also matches a non-breaking space, which number formatting often puts between the
  // currency and the amount.
  await expect(page.getByRole('button', { name: /^Cobrado: MXN\s[\d,]+$/ })).toBeVisible();
  await expect(page.getByRole('button', { name: /^Inventario: USD\s[\d,]+$/ })).toBeVisible();
  await expect(clients).toHaveAccessibleName('Contactos: —');
  await page.getByText('No se pudieron cargar algunos datos. Reintentar').click();
  await expect(clients).toHaveAccessibleName(`Contactos: ${count}`);
  await expect(page.getByText('No se pudieron cargar')).toHaveCount(0);

  // Saving a client doesn't refetch the long lists of the home screen beneath. They are refetched
  // when the user returns there.
  await clients.click();
  await page.getByRole('button', { name: 'Nuevo' }).click();
  await page.getByPlaceholder('Nombre del cliente').fill('Zoe Luna');
  // Taken right before saving, so that the comparison covers just the requests caused by the save.
  const before = reads('cobros').length;
  await page.getByRole('button', { name: 'Guardar' }).click();
  await expect(page.getByPlaceholder('Nombre del cliente')).toHaveCount(0);
  expect(reads('cobros')).toHaveLength(before);
  await page.getByRole('button', { name: 'Volver' }).last().click();
  await expect(clients).toHaveAccessibleName(`Contactos: ${count + 1}`);
});

test('the business changes its name, and forgets one that was given up', async ({
  openAs,
  server,
}) => {
  const page = await openAs('marta@example.com', '/negocio/2');
  await page.getByRole('button', { name: 'Configuración del negocio' }).click();
  const openIdentity = () => page.getByText('Nombre, logo y descripción').click();
  const name = page.getByLabel('Nombre comercial');
  await openIdentity();
  await name.fill('Tapicería El Pino');
  // Leaves without saving. When the form is opened again, it must show the stored name and not the
  // abandoned one.
  await page.getByRole('button', { name: 'Volver' }).click();
  await page.getByRole('button', { name: 'Configuración del negocio' }).click();
  await openIdentity();
  await expect(name).toHaveValue('Tapicería Los Álamos');
  await name.fill('Tapicería El Roble');

  await page.getByText('Dirección y país').click();
  // Holds back the answer, so that there is time to check that the fields are locked during the
  // save. `answer` lets it finish.
  const answer = server.hold('/taller/negocio');
  await page.getByRole('button', { name: 'Guardar datos del negocio' }).click();
  await expect(page.getByLabel('Ciudad')).not.toBeEditable();
  await expect(page.getByRole('button', { name: 'Seleccionar país' })).toBeDisabled();
  answer();
  await expect(page.getByText('Datos del negocio guardados.')).toBeVisible();
  await page.getByRole('button', { name: 'Volver' }).click();
  const space = page.getByRole('button', { name: 'Cambiar espacio' });
  await expect(space).toHaveText(/El Roble/);

  // The old logo is shown until the new one has loaded.
  const logo = space.locator('img').last();
  // Remembers the old address of the image. The comparison after the upload waits until it has
  // changed, so a logo that loads slowly doesn't fail the test.
  const before = await logo.getAttribute('src');
  await page.getByRole('button', { name: 'Configuración del negocio' }).click();
  await openIdentity();
  await choosePhoto(page, () => page.getByText('Cambiar', { exact: true }).click());
  await expect(page.getByText('Logotipo guardado.')).toBeVisible();
  await page.getByRole('button', { name: 'Volver' }).click();
  await expect(logo).not.toHaveAttribute('src', before!);

  await page.getByRole('button', { name: 'Configuración del negocio' }).click();
  await page.getByRole('button', { name: 'Portada y diseño de cotizaciones' }).click();
  await page.getByRole('button', { name: 'Opciones del negocio' }).click();
  await page.getByText('Diseño de cotizaciones', { exact: true }).click();
  await expect(page.getByText('PIE DE PÁGINA')).toBeVisible();
});
