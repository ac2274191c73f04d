import type { Page } from '@playwright/test';

import { goTo } from './app';
import { expect, test } from './test';
import { ago } from '../server/clock';

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const alert = (page: Page, title: string) => page.getByRole('alertdialog', { name: title });

/** Nothing that is sent there arrives. */
const cutOff = (page: Page, address: string) =>
  page.route(address, (route) =>
    route.request().method() === 'POST' ? route.abort() : route.fallback(),
  );

test('a payment counts as saved only when it is stored', async ({ openAs, server }) => {
  const page = await openAs('marta@example.com', '/taller/finanzas');
  const { payments } = server.world;
  const before = payments.length;
  const amount = page.getByLabel('Monto');
  const register = async () => {
    await button(page, 'Registrar cobro').click();
    await page.getByLabel('Concepto').fill('Anticipo');
    await amount.fill('500');
    await button(page, 'Guardar').click();
  };
  await register();
  await expect(amount).toBeHidden();

  // The second one is lost, and the first doesn't pass for it.
  await cutOff(page, '**/taller/cobros');
  await register();
  await expect(alert(page, 'No se pudo guardar')).toContainText('Revisa tu conexión');
  await button(page, 'OK').click();
  await expect(amount).toHaveValue('500');
  expect(payments).toHaveLength(before + 1);

  // Somebody else has just written down the same, and nobody but the person knows what is meant.
  payments.unshift({ ...payments[0]!, id: payments[0]!.id + 1, created_at: ago() });
  await page.unroute('**/taller/cobros');
  const question = alert(page, '¿Ya está guardado?');
  // Right after the first press, another one counts as the same.
  await expect(async () => {
    await button(page, 'Guardar').click();
    await expect(question).toContainText('$500.00 · Anticipo', { timeout: 500 });
  }).toPass();
  await question.getByText('No, guardar otro').click();
  await expect(amount).toBeHidden();
  expect(payments).toHaveLength(before + 3);
});

test('what was typed outlives a failure that nobody waited for, and the session', async ({
  openAs,
  server,
}) => {
  const page = await openAs('marta@example.com', '/taller/trabajos');
  const work = page.getByLabel('Trabajo', { exact: true });
  await button(page, 'Nuevo').click();
  await work.fill('Banca de roble');
  const refuse = server.hold('/taller/trabajos');
  server.fail('POST', '/taller/trabajos', 500);
  await button(page, 'Guardar').click();
  await button(page, 'Cancelar').click();
  await button(page, 'Nuevo').click();
  await work.fill('Otra cosa');
  refuse();
  await expect(alert(page, 'No se pudo guardar')).toContainText('«Nuevo trabajo»');
  await button(page, 'OK').click();
  await expect(work).toHaveValue('Otra cosa');
  await button(page, 'Cancelar').click();
  await button(page, 'Nuevo').click();
  await expect(work).toHaveValue('Banca de roble');

  const { tokens } = server.world.sessions;
  const signInAs = async (email: string) => {
    await page.getByLabel('Email', { exact: true }).fill(email);
    await page.getByLabel('Password', { exact: true }).fill('velmora');
    await page.keyboard.press('Enter');
    await expect(page.getByRole('tab', { name: 'Mensajes' })).toBeVisible();
    await goTo(page, '/taller/trabajos');
    await button(page, 'Nuevo').click();
  };
  tokens.clear();
  await button(page, 'Guardar').click();
  await signInAs('tomas@example.com');
  await expect(work).toHaveValue('');
  tokens.clear();
  await work.fill('Una silla');
  await button(page, 'Guardar').click();
  await signInAs('marta@example.com');
  await expect(work).toHaveValue('Banca de roble');
});
