/*
 * Checks that a quote being written survives failures and is stored exactly once, and that double
 * taps on the workshop's screens act like single ones. The tests steer the server while the page
 * is open: they make requests fail, hold a response back or end all sessions. They then compare
 * the form and dialogs with `server.world.quotes`, whose length shows whether a retry has stored a
 * second copy.
 */
import { dialog, signInByHand } from './app';
import { expect, test } from './test';

test('what is written of a quote stays until it is saved', async ({ openAs, server }) => {
  const page = await openAs('marta@example.com', '/taller/cotizaciones?nuevoClienteId=310');
  const { nombre } = server.world.clients.find(({ id }) => id === 310)!;
  await expect(page.getByRole('button', { name: nombre })).toBeVisible();
  // The client's id is gone from the address once the form has taken it over.
  await expect(page).toHaveURL(/\/taller\/cotizaciones$/);
  const work = page.getByLabel('¿Qué vas a hacer?');
  await work.fill('Puf redondo');
  await page.getByLabel('Precio por unidad').fill('900');

  const save = page.getByRole('button', { name: 'Guardar' });
  // This failure has to be used up by the first save, since nothing clears it before the second,
  // which must succeed.
  server.fail('POST', '/taller/cotizaciones', 422);
  await save.click();
  await page.getByRole('alertdialog', { name: 'No se pudo guardar' }).getByText('OK').click();
  await expect(work).toHaveValue('Puf redondo');

  // While the quote is being saved, its form can't be edited or closed.
  const before = server.world.quotes.length;
  const arrive = server.hold('/taller/cotizaciones');
  await save.click();
  await expect(work).not.toBeEditable();
  await page.getByRole('button', { name: 'Cancelar' }).click();
  await expect(work).toBeVisible();

  // The save succeeds, even if the list can't be refetched afterwards.
  server.fail('GET', '/taller/cotizaciones', 500, { times: 9 });
  arrive();
  await expect(work).toBeHidden();
  await expect(page.getByText('No se pudo cargar. Reintentar')).toBeVisible();
  expect(server.world.quotes).toHaveLength(before + 1);
});

test('a double tap opens or closes one thing', async ({ openAs }) => {
  const page = await openAs('marta@example.com', '/taller/clientes');
  await page.getByRole('button', { name: /\+52/ }).first().dblclick();
  await page.getByRole('button', { name: /\$/ }).first().dblclick();
  const back = page.getByRole('button', { name: 'Volver' });
  // Walks back from the innermost screen to the list. If one double tap on "Volver" closed two
  // screens, "Clientes" would show where "Cliente" is expected, and `exact` tells these two apart.
  for (const title of [/^(Cotización|Orden) #/, 'Cliente', 'Clientes']) {
    await expect(page.getByRole('heading', { name: title, exact: true })).toBeVisible();
    if (title !== 'Clientes') await back.dblclick();
  }

  await page.goto('/taller/finanzas');
  // If the second tap closed the menu again, "Semana" couldn't be chosen.
  await page.getByRole('button', { name: 'Período' }).dblclick();
  await page.getByRole('menuitem', { name: 'Semana' }).click();
  await expect(page.getByRole('button', { name: 'Período' })).toContainText('Semana');
});

test('a quote that an ended session kept from being shared is saved once, and then shared', async ({
  openAs,
  server,
}) => {
  const page = await openAs('marta@example.com', '/taller/cotizaciones');
  const { quotes, sessions } = server.world;
  const before = quotes.length;
  await page.getByRole('button', { name: 'Nuevo' }).click();
  await page.getByLabel('¿Qué vas a hacer?').fill('Puf redondo');
  // Ends the session on the server only, so the page finds out with its next request.
  sessions.tokens.clear();
  await page.getByRole('button', { name: 'Compartir PDF' }).click();
  await signInByHand(page, 'marta@example.com');
  await dialog(page, 'No se pudo guardar').getByText('Reintentar').click();
  await expect.poll(() => quotes.length).toBe(before + 1);

  // The wait starts before the tap, because a download that began earlier would be missed.
  const pdf = page.waitForEvent('download');
  await dialog(page, 'No se pudo completar').getByText('Reintentar').click();
  // The new quote is expected at the front of the list.
  expect((await pdf).suggestedFilename()).toContain(`Cotizacion-${quotes[0]!.id}-`);
  // Still one more than before: the second retry shared the stored quote without saving it again.
  expect(quotes).toHaveLength(before + 1);
});
