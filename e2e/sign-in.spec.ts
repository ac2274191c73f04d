/*
 * Follows a session from its start to its end: restored from storage, begun with a password,
 * refused by the server, and closed by the user. The tests that start from `page` have nobody
 * signed in, while those using `openAs` begin with a session. Held answers keep a sign-out or a
 * save under way long enough to see what the app shows meanwhile.
 */
import { button, chooseInProfile, dialog, goTo } from './app';
import { expect, test } from './test';

test('a stored session opens the app on its tabs', async ({ openAs }) => {
  const page = await openAs('marta@example.com');
  await expect(page.getByRole('tab', { name: 'Mensajes' })).toBeVisible();
});

test('signing in lasts over a reload, until the server refuses the session', async ({
  page,
  server,
}) => {
  // Nobody is signed in yet, so a page inside the app has to give way to the sign-in form.
  await page.goto('/ranking');
  await page.getByLabel('Email', { exact: true }).fill('marta@example.com');
  await page.getByLabel('Password', { exact: true }).fill('wrong');
  await page.getByRole('button', { name: 'Sign In' }).click();
  await expect(page.getByRole('alert')).toHaveText('These credentials do not match our records.');

  await page.getByLabel('Password', { exact: true }).fill('velmora');
  // Enter has to submit the form just as the button did.
  await page.keyboard.press('Enter');
  const tabs = page.getByRole('tab', { name: 'Mensajes' });
  await expect(tabs).toBeVisible();
  await page.reload();
  await expect(tabs).toBeVisible();

  // The browser still has its token, but the server no longer knows it. The reload makes the app
  // ask, and the refusal has to lead to the sign-in page.
  server.world.sessions.tokens.clear();
  await page.reload();
  await expect(page.getByText('Welcome Back')).toBeVisible();
  await expect(page).toHaveURL(/\/login$/);
});

test('a forgotten password is asked for in the chosen language', async ({ page, server }) => {
  await page.goto('/login');
  await page.getByRole('button', { name: 'Español' }).click();
  // The address is carried over to the next screen and has to arrive unchanged. Decoded once too
  // often, "50%2B@" would become "50+@".
  await page.getByLabel('Correo Electrónico').fill('50%2B@');
  await page.getByText('¿Olvidaste tu contraseña?').click();

  const address = page.getByLabel('Correo electrónico', { exact: true });
  const send = page.getByRole('button', { name: 'Enviar enlace' });
  await expect(address).toHaveValue('50%2B@');
  // This address is incomplete, so the form itself has to object. The list of requests below has
  // no entry for it.
  await send.click();
  await expect(page.getByRole('alert')).toHaveText('Ingresa un correo válido.');

  await address.fill('marta@example.com');
  server.fail('POST', '/forgot-password', 429);
  await send.click();
  await expect(page.getByRole('alert')).toHaveText(/^Demasiados intentos/);
  // The sign-in page of a public Wi-Fi network doesn't count as a successful response.
  const leaveCafe = server.answer('/forgot-password', '<!doctype html><title>Wi-Fi</title>');
  await send.click();
  await expect(page.getByRole('alert')).toHaveText(/^No pudimos solicitar el enlace/);
  // Ends the false answer, so that the next attempt reaches the usual one.
  leaveCafe();
  await send.click();
  await expect(page.getByText('Revisa tu correo')).toBeVisible();
  await expect(send).toBeHidden();

  const asked = server.requests.filter(({ path }) => path === '/forgot-password');
  // The three requests are the one refused with 429, the one answered by the Wi-Fi page, and the
  // one that succeeded.
  expect(asked.map(({ body }) => body)).toEqual([
    { email: 'marta@example.com', portal: 'velmora' },
    { email: 'marta@example.com', portal: 'velmora' },
    { email: 'marta@example.com', portal: 'velmora' },
  ]);

  await page.getByText('Volver a iniciar sesión').click();
  await expect(page.getByText('Welcome Back').last()).toBeVisible();
});

test('a sign-out on a bad line shows that it is under way', async ({ openAs, server }) => {
  const page = await openAs('marta@example.com', '/cuenta');
  // Without the hold, the notice could come and go before the test looks for it.
  const answer = server.hold('/logout');
  await chooseInProfile(page, 'Cerrar sesión');
  await expect(page.getByText('Cerrando sesión…')).toBeVisible();
  answer();
  await expect(page.getByText('Welcome Back')).toBeVisible();
  await expect(page.getByText('Cerrando sesión…')).toBeHidden();
});

test('who signs out hears of what failed meanwhile, and may stay to put it right', async ({
  openAs,
  server,
}) => {
  const page = await openAs('marta@example.com', '/taller/trabajos');
  await button(page, 'Nuevo').click();
  await page.getByLabel('Trabajo', { exact: true }).fill('Banca de roble');
  // Only the POST is held, so the list at the same path can still load.
  const refuse = server.hold('/taller/trabajos', { method: 'POST' });
  server.fail('POST', '/taller/trabajos', 422);
  await button(page, 'Guardar').click();
  await goTo(page, '/cuenta');
  await chooseInProfile(page, 'Cerrar sesión');
  // The sign-out waits for the save that is still open, since its outcome could no longer be told
  // to the user afterwards.
  await expect(page.getByText('Cerrando sesión…')).toBeVisible();
  refuse();
  await dialog(page, 'No se pudo guardar').getByText('OK').click();
  // The failure is reported first, then the user decides. Staying has to call off the sign-out and
  // keep the session, or the form couldn't be opened again below.
  await dialog(page, '¿Cerrar sesión de todos modos?').getByText('Seguir aquí').click();
  await expect(page.getByText('Cerrando sesión…')).toBeHidden();
  await goTo(page, '/taller/trabajos');
  await button(page, 'Nuevo').click();
  await expect(page.getByLabel('Trabajo', { exact: true })).toHaveValue('Banca de roble');
});
