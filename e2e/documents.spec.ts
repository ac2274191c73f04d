/*
 * Drives the workshop's quotes and orders through the browser and compares the screens with the
 * data the server holds. The first test carries one quote from sending to a finished order, so
 * each step needs the state that the step before it left. The others take an order in progress and
 * delay or fail its requests, to check that what was chosen or saved stays visible. Failures are
 * set up before the tap that triggers the request, since a later setup could miss it.
 */
import { readFile } from 'node:fs/promises';

import { choosePhoto } from './app';
import { expect, test } from './test';

test('a quote goes to the client and comes back as an order', async ({ openAs, context }) => {
  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  const page = await openAs('marta@example.com', '/taller/cotizaciones');
  const quotes = page.getByRole('button').filter({ hasText: '$' });
  const quote = quotes.filter({ hasText: 'Enviada' }).first();
  // The title is the first line of the button's text. It is read now because a locator searches
  // again at each use, and this quote stops matching "Enviada" once it is accepted.
  const [title] = (await quote.innerText()).split('\n');
  await quote.click();

  // The wait starts before the tap and is awaited after it. Awaiting it here would block the test,
  // as nothing has started the download yet.
  const file = page.waitForEvent('download');
  await page.getByRole('button', { name: 'Compartir PDF' }).click();
  const pdf = await readFile(await (await file).path());
  expect(pdf.subarray(0, 5).toString()).toBe('%PDF-');

  await page.getByRole('button', { name: 'Compartir para aprobar' }).click();
  const message = await page.getByText(/http\S+aprobacion/).textContent();
  await page.getByRole('button', { name: 'OK' }).click();
  const client = await context.newPage();
  // The message has words around the link, so the pattern takes everything from "http" to the next
  // whitespace.
  await client.goto(/http\S+/.exec(message!)![0]);
  await client.getByRole('button', { name: 'Aceptar cotización' }).click();
  await expect(client.getByText('Pendiente de pago')).toBeVisible();
  await client.close();

  await page.getByRole('button', { name: 'Volver' }).click();
  await quotes.filter({ hasText: title }).filter({ hasText: 'Aceptada' }).click();
  await page.getByRole('button', { name: /Ver orden #/ }).click();
  await expect(page.getByText(/Pendiente de pago/)).toBeVisible();

  await choosePhoto(page, () => page.getByRole('button', { name: '+ Agregar fotos' }).click());
  await page.getByRole('button', { name: 'Ver foto de la orden' }).click();
  await page.getByRole('button', { name: 'Cerrar' }).click();

  await page.getByRole('button', { name: 'Cambiar estado de la orden' }).click();
  await page.getByRole('menuitem', { name: 'Terminado' }).click();
  const state = page.getByRole('button', { name: 'Cambiar estado de la orden' });
  await expect(state).toContainText('Terminado');
});

test('what was set going in an order goes on without its screen, and says how it ended', async ({
  openAs,
  server,
}) => {
  const page = await openAs('marta@example.com', '/taller/trabajos');
  const order = server.world.jobs.find(
    ({ taller, estado }) => taller === 2 && estado === 'en_proceso',
  )!;
  await page.getByLabel('Buscar registros').fill(order.titulo);
  const row = page.getByRole('button', { name: order.titulo }).first();
  const state = page.getByRole('button', { name: 'Cambiar estado de la orden' });
  const back = page.getByRole('button', { name: 'Volver' });
  await row.click();

  // The promise runs its callback at once, so `answer` is already the real resolver when the route
  // below starts to wait. The empty function just gives the variable a value before that.
  let answer = () => {};
  const held = new Promise<void>((resolve) => (answer = resolve));
  await page.route(`**/taller/trabajos/${order.id}`, async (route) => {
    // Only the save waits. Reads of the same address pass straight through, so the order can be
    // reopened in the meantime.
    if (route.request().method() === 'PUT') await held;
    await route.fallback();
  });
  server.fail('PUT', `/taller/trabajos/${order.id}`, 422);
  await state.click();
  await page.getByRole('menuitem', { name: 'Terminado' }).click();
  // The new status is shown at once, also after leaving the order and coming back.
  await back.click();
  await row.click();
  await expect(state).toContainText('Terminado');
  await expect(state).toBeDisabled();
  // The order's screen is closed before the refusal arrives, so the message has to appear without
  // it and name the order itself.
  await back.click();
  answer();

  const news = page.getByRole('alertdialog', { name: 'No se pudo actualizar' });
  await expect(news).toContainText(`Orden #${order.id}`);
  await news.getByText('Reintentar').click();
  // `order` is the server's own record, so this sees the retry being stored. The 422 was used up
  // by the first attempt.
  await expect.poll(() => order.estado).toBe('terminado');
});

test('a saved order stays as it was saved when a refetch fails', async ({ openAs, server }) => {
  const page = await openAs('marta@example.com', '/taller/trabajos');
  const order = server.world.jobs.find(
    ({ taller, estado }) => taller === 2 && estado === 'en_proceso',
  )!;
  await page.getByLabel('Buscar registros').fill(order.titulo);
  await page.getByRole('button', { name: order.titulo }).first().click();
  const state = page.getByRole('button', { name: 'Cambiar estado de la orden' });
  await state.click();
  // Set after the order has loaded and for GET alone: the save succeeds, and just the reads that
  // follow it fail.
  server.fail('GET', `/taller/trabajos/${order.id}`, 500, { times: 9 });
  await page.getByRole('menuitem', { name: 'Terminado' }).click();
  await expect(page.getByText('No se pudo actualizar el documento.')).toBeVisible();
  await expect(state).toContainText('Terminado');
});

test('a reopened order shows what was saved although none of its reads succeeds', async ({
  openAs,
  server,
}) => {
  const page = await openAs('marta@example.com', '/taller/trabajos');
  const order = server.world.jobs.find(
    ({ taller, estado }) => taller === 2 && estado === 'en_proceso',
  )!;
  await page.getByLabel('Buscar registros').fill(order.titulo);
  const row = page.getByRole('button', { name: order.titulo }).first();
  const edit = page.getByRole('button', { name: 'Editar orden' });
  await row.click();
  // An enabled button shows that the order was loaded once. The reopened screen below depends on
  // that, because from then on its reads fail.
  await expect(edit).toBeEnabled();
  await page.getByRole('button', { name: 'Volver' }).click();

  const release = server.hold(`/taller/trabajos/${order.id}`);
  server.fail('GET', `/taller/trabajos/${order.id}`, 500, { times: 99 });
  await row.click();
  await edit.click();
  await page.getByLabel('Descripción').fill('Con ribete dorado');
  // The edit is typed while the read is still held, so the failure arrives with the form already
  // open and changed.
  release();
  await page.getByRole('button', { name: 'Guardar' }).click();
  await expect(page.getByLabel('Descripción')).toBeHidden();
  await expect(page.getByText('Con ribete dorado')).toBeVisible();
});
