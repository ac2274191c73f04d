/*
 * Checks that each screen sends requests for the space it was opened in, and that a space which
 * can't be loaded or entered shows a message and a way on. The first test moves between spaces
 * with the switcher and the browser's history, and compares the page with the last request on the
 * server. The second needs a failed load and a refused space.
 */
import { expect, test } from './test';

test('each space is in force on its own screens', async ({ openAs, server }) => {
  const marta = server.world.accounts.find(({ email }) => email === 'marta@example.com')!;
  // Set before `openAs`, so that the app finds all four spaces when it signs in. The polls below
  // expect 5 for Corvane Factory and 4 for Corvane Chicago.
  marta.spaces = [1, 2, 4, 5];
  const page = await openAs(marta.email, '/taller');
  const switcher = page.getByRole('button', { name: 'Cambiar espacio' }).last();
  const switchTo = async (name: string) => {
    await switcher.click();
    await page.getByRole('button', { name }).last().click();
  };
  /** The workstation id in the last request. */
  const inForce = () => server.requests.at(-1)!.query.workstation_id;

  // The workshop tab opens the user's own workshop.
  await expect(page).toHaveURL(/\/negocio\/2$/);
  await switchTo('Corvane Chicago');
  await expect(page).toHaveURL(/\/business$/);
  await switchTo('Corvane Factory');
  await expect(switcher).toHaveText(/Corvane Factory/);
  // The last request may still date from before the switch, so the id is polled. Query values are
  // text, hence '5' and not 5.
  await expect.poll(inForce).toBe('5');

  // A screen that is covered by others keeps its workstation, and activates it again when the user
  // returns.
  await switchTo('Tapicería Los Álamos');
  await expect(page).toHaveURL(/\/negocio\/2$/);
  await page.goBack();
  await expect(switcher).toHaveText(/Corvane Factory/);
  await expect.poll(inForce).toBe('5');
  await page.goBack();
  await expect(switcher).toHaveText(/Corvane Chicago/);
  await expect.poll(inForce).toBe('4');

  await switchTo('Feed, directorio y comunidad');
  // Only the root path fits: the port's digits, one slash, then the end. `/negocio/2` would fail.
  await expect(page).toHaveURL(/:\d+\/$/);
  await expect(switcher).toHaveText(/Velmora/);
});

test('a space out of reach says so', async ({ openAs, server }) => {
  server.fail('GET', '/admin/header-data', 500, { times: 2 });
  const page = await openAs('marta@example.com', '/negocio/2');
  await page.getByText('No se pudo cargar el negocio. Reintentar').click();
  await expect(page.getByRole('button', { name: 'Cambiar espacio' })).toHaveText(/Tapicería/);

  // The other test gave this account space 4, but each test starts with fresh data, so here the
  // space is refused.
  await page.goto('/negocio/4');
  await expect(page.getByText('No tienes acceso a este negocio.')).toBeVisible();
  await page.getByRole('button', { name: 'Volver a la comunidad' }).click();
  await expect(page.getByRole('tab', { name: 'Feed' })).toBeVisible();
});
