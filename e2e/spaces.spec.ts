import { expect, test } from './test';

test('each space is in force on its own screens', async ({ openAs, server }) => {
  const marta = server.world.accounts.find(({ email }) => email === 'marta@example.com')!;
  marta.spaces = [1, 2, 4];
  const page = await openAs(marta.email, '/taller');
  const switcher = page.getByRole('button', { name: 'Cambiar espacio' }).last();
  const space = () => server.requests.at(-1)!.query.workstation_id;

  // The tab leads to the own workshop.
  await expect(switcher).toHaveText(/Tapicería Los Álamos/);
  await expect(page).toHaveURL(/\/negocio\/2$/);

  await switcher.click();
  await page.getByRole('button', { name: 'Corvane Chicago' }).click();
  await expect(page).toHaveURL(/\/business$/);
  expect(space()).toBe('4');

  // Back on the workshop's screen, the workshop is in force again.
  await page.goBack();
  await switcher.click();
  await expect.poll(space).toBe('2');
  await page.getByRole('button', { name: 'Feed, directorio y comunidad' }).click();
  await expect(page).toHaveURL(/:\d+\/$/);
});

test('a space out of reach says so', async ({ openAs, server }) => {
  server.fail('GET', '/admin/header-data', 500, { times: 2 });
  const page = await openAs('marta@example.com', '/negocio/2');
  await page.getByText('No se pudo cargar el negocio. Reintentar').click();
  await expect(page.getByRole('button', { name: 'Cambiar espacio' })).toHaveText(/Tapicería/);

  await page.goto('/negocio/4');
  await expect(page.getByText('No tienes acceso a este negocio.')).toBeVisible();
  await page.getByRole('button', { name: 'Volver a la comunidad' }).click();
  await expect(page.getByRole('tab', { name: 'Feed' })).toBeVisible();
});
