/*
 * Checks that forms neither lose what was typed nor store it twice when saving goes wrong. The
 * tests share a pattern: hold or fail the request on `server`, leave the form or lose the session,
 * then open the form again and look at its fields. Where the outcome of a save is in doubt, the
 * app asks whether an equal record is the same one, and the length of the list in `server.world`
 * shows what the answer led to. A hold or failure has to be set before the click that sends the
 * request.
 */
import { button, dialog, enterBusiness, goTo, signInByHand } from './app';
import { expect, test } from './test';
import { ago } from '../server/clock';
import type { StandIn } from '../server/stand-in';

/** Ends all sessions on the server, without telling the app. */
const loseSession = (server: StandIn) => server.world.sessions.tokens.clear();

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
  // The form has to be closed before `register` runs again, since that starts from the button
  // behind it.
  await expect(amount).toBeHidden();

  // The second payment never reaches the server. The app must not mistake the first one for it.
  server.fail('POST', '/taller/cobros', 0);
  await register();
  await expect(dialog(page, 'No se pudo guardar')).toContainText('Revisa tu conexión');
  await button(page, 'OK').click();
  await expect(amount).toHaveValue('500');
  // Just the first payment has been added; the failed one left nothing on the server.
  expect(payments).toHaveLength(before + 1);

  // Someone else has just recorded an equal payment, so the app has to ask whether it is the same
  // one.
  payments.unshift({ ...payments[0]!, id: payments[0]!.id + 1, created_at: ago() });
  const question = dialog(page, '¿Ya está guardado?');
  await button(page, 'Guardar').click();
  await expect(question).toContainText('Anticipo · $500.00');
  await question.getByText('No, guardar otro').click();
  await expect(amount).toBeHidden();
  // The three are the first payment, the copy put in by the test, and the one saved after
  // answering "No, guardar otro".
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
  // Holding the answer leaves time to cancel the form and start another before the failure becomes
  // known.
  const refuse = server.hold('/taller/trabajos');
  server.fail('POST', '/taller/trabajos', 500);
  await button(page, 'Guardar').click();
  await button(page, 'Cancelar').click();
  await button(page, 'Nuevo').click();
  await work.fill('Otra cosa');
  refuse();
  // The message names the form that failed, because a different one is open by now.
  await expect(dialog(page, 'No se pudo guardar')).toContainText('«Nuevo trabajo»');
  await button(page, 'OK').click();
  // The late failure must not overwrite the form in use. The failed text comes back only when a
  // form is opened afresh, and the text cancelled by hand doesn't.
  await expect(work).toHaveValue('Otra cosa');
  await button(page, 'Cancelar').click();
  await button(page, 'Nuevo').click();
  await expect(work).toHaveValue('Banca de roble');

  loseSession(server);
  await button(page, 'Guardar').click();
  // Signing in doesn't lead back to the form, so it has to be reached again from the start.
  const write = async () => {
    await goTo(page, '/taller/trabajos');
    await button(page, 'Nuevo').click();
  };
  await signInByHand(page, 'marta@example.com');
  const news = dialog(page, 'No se pudo guardar');
  await expect(news).toContainText('Tu sesión había terminado');
  await news.getByText('Ahora no').click();
  await write();
  await expect(work).toHaveValue('Banca de roble');
  loseSession(server);
  await button(page, 'Guardar').click();
  // Another person signs in on the same browser. The unsaved text belongs to the one who typed it,
  // so this form has to be empty.
  await signInByHand(page, 'tomas@example.com');
  await write();
  await expect(work).toHaveValue('');
});

test('an order that failed when nobody looked leads back to what was written for its client', async ({
  openAs,
  server,
}) => {
  // The address opens the form for client 301, a choice that appears in none of the fields the
  // test fills in.
  const page = await openAs('marta@example.com', '/taller/trabajos?nuevoClienteId=301');
  const work = page.getByLabel('Trabajo', { exact: true });
  await work.fill('Banca de roble');
  const refuse = server.hold('/taller/trabajos');
  server.fail('POST', '/taller/trabajos', 422);
  await button(page, 'Guardar').click();
  await button(page, 'Cancelar').click();
  // This leaves the screen as well as the form, so the failure arrives where there is no form to
  // return to and the dialog has to offer a way back.
  await button(page, 'Volver').click();
  refuse();
  await dialog(page, 'No se pudo guardar').getByText('Abrir').click();
  await expect(work).toHaveValue('Banca de roble');
  await button(page, 'Guardar').click();
  await expect(work).toBeHidden();
  // The client has to survive along with the text. An order restored without its 301 would pass
  // the check on the field but fail here.
  expect(server.world.jobs[0]).toMatchObject({ cliente_id: 301, titulo: 'Banca de roble' });
});

test('the firm’s forms keep what was typed, too, and ask before they make a second one', async ({
  openAs,
  server,
}) => {
  const page = await openAs('dana@example.com', '/negocio/4');
  const title = page.getByRole('textbox', { name: 'Title' });
  const write = async () => {
    await page.getByRole('link', { name: 'Calendar' }).click();
    await button(page, 'New event').click();
  };
  await write();
  await title.fill('Measure the bar');
  const refuse = server.hold('/admin/calendar-events');
  server.fail('POST', '/admin/calendar-events', 500);
  await button(page, 'Create event').click();
  await button(page, 'Close').click();
  // The answer is released only once the form is gone, so that the failure meets a closed form.
  await expect(title).toBeHidden();
  refuse();
  await expect(dialog(page, 'Not saved')).toContainText('“New event”');
  await button(page, 'OK').click();
  await button(page, 'New event').click();
  await expect(title).toHaveValue('Measure the bar');

  loseSession(server);
  await button(page, 'Create event').click();
  await signInByHand(page, 'dana@example.com');
  await dialog(page, 'Not saved').getByText('OK').click();
  // After signing in, the business has to be entered again before its calendar can be reached.
  await enterBusiness(page, 4);
  await write();
  await expect(title).toHaveValue('Measure the bar');

  // An equal event was created on another phone, so the app has to ask whether it is the same one.
  server.fail('POST', '/admin/calendar-events', 0);
  const { firmCalendar } = server.world;
  // Counted before the failed attempt, so an event stored by that attempt would also spoil the
  // final count.
  const before = firmCalendar.length;
  await button(page, 'Create event').click();
  await expect(page.getByRole('alert')).toContainText('Could not create event');
  const [start_at, created_at] = [ago(), ago()];
  firmCalendar.push({
    id: 999,
    calendar_id: 104,
    title: 'Measure the bar',
    all_day: false,
    start_at,
    created_at,
  });
  await button(page, 'Create event').click();
  await dialog(page, 'Is it saved already?').getByText('Yes, this is it').click();
  await expect(title).toBeHidden();
  // The one extra event is the one pushed by the test. Answering "Yes, this is it" closes the form
  // without creating another.
  expect(firmCalendar).toHaveLength(before + 1);
});

test('a new mailbox keeps its name until it is there, and is there once', async ({
  openAs,
  server,
}) => {
  const page = await openAs('marta@example.com', '/taller/correo');
  const name = page.getByLabel('Nombre del nuevo buzón');
  const begin = async () => {
    await button(page, 'Cuentas de correo').click();
    await button(page, 'Agregar buzón').click();
  };
  await begin();
  await name.fill('ventas');
  // The token is gone before the name is sent, so this attempt creates nothing and the name has to
  // last through the sign-in.
  loseSession(server);
  await button(page, 'Agregar buzón').click();
  await signInByHand(page, 'marta@example.com');
  await goTo(page, '/taller/correo');
  await begin();
  await expect(name).toHaveValue('ventas');

  const { mailboxes } = server.world;
  const before = mailboxes.length;
  // The mailbox is stored although the answer is an error. Sending the name again would make a
  // second one, so the app has to ask first.
  server.fail('POST', '/taller/correo/buzones', 500, { stored: true });
  await button(page, 'Agregar buzón').click();
  const question = dialog(page, '¿Ya está guardado?');
  await expect(question).toContainText('ventas@losalamos.example');
  await question.getByText('Sí, es esto').click();
  await expect(name).toBeHidden();
  expect(mailboxes).toHaveLength(before + 1);
});
