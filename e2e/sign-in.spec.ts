import { expect, test } from './test';

test('a stored session opens the app on its tabs', async ({ openAs }) => {
  const page = await openAs('marta@example.com');
  await expect(page.getByRole('tab', { name: 'Mensajes' })).toBeVisible();
});

test('signing in lasts over a reload, until the server refuses the session', async ({
  page,
  server,
}) => {
  await page.goto('/ranking');
  await page.getByLabel('Email', { exact: true }).fill('marta@example.com');
  await page.getByLabel('Password', { exact: true }).fill('wrong');
  await page.getByRole('button', { name: 'Sign In' }).click();
  await expect(page.getByRole('alert')).toHaveText('These credentials do not match our records.');

  await page.getByLabel('Password', { exact: true }).fill('velmora');
  await page.keyboard.press('Enter');
  const tabs = page.getByRole('tab', { name: 'Mensajes' });
  await expect(tabs).toBeVisible();
  await page.reload();
  await expect(tabs).toBeVisible();

  server.world.sessions.tokens.clear();
  await page.reload();
  await expect(page.getByText('Welcome Back')).toBeVisible();
  await expect(page).toHaveURL(/\/login$/);
});

test('a forgotten password is asked for in the chosen language', async ({ page, server }) => {
  await page.goto('/login');
  await page.getByRole('button', { name: 'Español' }).click();
  await page.getByLabel('Correo Electrónico').fill('marta@');
  await page.getByText('¿Olvidaste tu contraseña?').click();

  const address = page.getByLabel('Correo electrónico', { exact: true });
  const send = page.getByRole('button', { name: 'Enviar enlace' });
  await expect(address).toHaveValue('marta@');
  await send.click();
  await expect(page.getByRole('alert')).toHaveText('Ingresa un correo válido.');

  await address.fill('marta@example.com');
  server.fail('POST', '/forgot-password', 429);
  await send.click();
  await expect(page.getByRole('alert')).toHaveText(/^Demasiados intentos/);
  await send.click();
  await expect(page.getByText('Revisa tu correo')).toBeVisible();
  await expect(send).toBeHidden();

  const asked = server.requests.filter(({ path }) => path === '/forgot-password');
  expect(asked.map(({ body }) => body)).toEqual([
    { email: 'marta@example.com', portal: 'velmora' },
    { email: 'marta@example.com', portal: 'velmora' },
  ]);

  await page.getByText('Volver a iniciar sesión').click();
  await expect(page.getByText('Welcome Back').last()).toBeVisible();
});
