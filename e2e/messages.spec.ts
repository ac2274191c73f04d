/*
 * Tests conversations as Marta sees them, while `sendDirect` and `answerTo` add other members'
 * messages straight to the server's data. The tests cover failed and repeated sending, a message
 * whose conversation is closed while it is on its way, loading older messages, and notifications.
 * Failures and holds are set up before the tap they are meant for. Several checks rely on exact
 * numbers in the server's data, such as 6 unread notifications.
 */
import { choosePhoto } from './app';
import { expect, test } from './test';
import { answerTo, sendDirect } from '../server/modules/messages';

const MARTA = 101;

test('members write to each other', async ({ openAs, server }) => {
  const page = await openAs('marta@example.com', '/mensajes');
  const tomas = page.getByRole('button', { name: 'Conversar con Tomás Rey' });
  // Tomás's row ends in 2 until his conversation has been opened. The same pattern is checked
  // again after the way back, when it must no longer match.
  await expect(tomas).toContainText(/2$/);
  sendDirect(server.world, 133, MARTA, 'Hola, Marta');
  await tomas.click();
  await expect(page.getByText('¿Me pasas el dato de la espuma?').last()).toBeInViewport();
  await page.getByRole('button', { name: 'Volver' }).click();
  // `toBeInViewport` doesn't scroll, so this row has to be in view by itself after the way back.
  await expect(
    page.getByRole('button', { name: 'Conversar con Raúl Barrientos' }),
  ).toBeInViewport();
  await expect(tomas).not.toContainText(/2$/);

  await page.getByLabel('Buscar tapicero').fill('julián');
  await page.getByRole('button', { name: 'Conversar con Julián Prado' }).click();
  await choosePhoto(page, () => page.getByRole('button', { name: 'Adjuntar foto' }).click());
  const field = page.getByLabel('Escribir mensaje');
  await field.fill(' Mira esto ');

  // Only the first Send fails. It has to leave the input as it was typed, spaces included, so that
  // the second Send needs no new input.
  server.fail('POST', '/velmora/mensajes/107', 500);
  const send = page.getByRole('button', { name: 'Enviar mensaje' });
  await send.click();
  await expect(page.getByRole('alert')).toHaveText(/No se pudo enviar/);
  await expect(field).toHaveValue(' Mira esto ');
  await send.click();
  await expect(page.getByText('Mira esto', { exact: true })).toBeInViewport();
  await expect(field).toHaveValue('');
  await expect(page.getByRole('alert')).toBeHidden();
  // The page can show the message before the server has stored it, so the check is repeated. The
  // stored text has lost the spaces around it.
  await expect
    .poll(() => server.world.messages.at(-1))
    .toMatchObject({
      message: 'Mira esto',
      image: expect.stringMatching('velmora-logo.png'),
    });

  const { message } = answerTo(server.world, MARTA);
  await expect(page.getByText(message).last()).toBeInViewport();

  await page.getByRole('button', { name: 'Ver foto' }).click();
  await page.getByRole('button', { name: 'Cerrar foto' }).click();
  // Closing the photo must lead back to the conversation, not out of it.
  await expect(field).toBeVisible();
});

test('a message outlasts its conversation, and is sent only once', async ({ openAs, server }) => {
  const page = await openAs('marta@example.com', '/mensajes');
  const open = () => page.getByRole('button', { name: 'Conversar con Julián Prado' }).click();
  const back = () => page.getByRole('button', { name: 'Volver' }).click();
  const field = page.getByLabel('Escribir mensaje');
  const photo = page.getByRole('button', { name: 'Quitar foto' });
  const send = page.getByRole('button', { name: 'Enviar mensaje' });
  const posting = '/velmora/mensajes/107';
  server.fail('POST', posting, 0);
  // Works together with the failure above: the POST hangs until `lose()` is called and then ends
  // without an answer. Requests to this path with other methods aren't held.
  const lose = server.hold(posting, { method: 'POST' });

  await open();
  await choosePhoto(page, () => page.getByRole('button', { name: 'Adjuntar foto' }).click());
  await field.fill('Ya salió');
  await send.click();
  await back();
  await open();
  // The reopened conversation has to show the message as on its way, with the field already empty
  // for the next one.
  await expect(page.getByText('Enviando…')).toBeVisible();
  await expect(page.getByText('Ya salió')).toBeVisible();
  await expect(field).toHaveValue('');
  await back();
  // The sending fails while the conversation is closed, so the problem has to be reported outside
  // it, with the recipient's name.
  lose();
  const problem = page.getByRole('alertdialog', { name: 'No se pudo enviar' });
  await expect(problem).toContainText('Tu mensaje a Julián Prado');
  // Putting it off must not drop the message: text and photo are back when the conversation is
  // opened again.
  await problem.getByText('Ahora no').click();

  await open();
  await expect(page.getByRole('alert')).toHaveText(/Tu mensaje sigue aquí/);
  await expect(photo).toBeVisible();
  // Now the server stores the message, but the answer is lost. The app has to find out that it
  // arrived, without showing an error or sending it again.
  server.fail('POST', posting, 0, { stored: true });
  await send.click();
  await expect(field).toHaveValue('');
  await expect(photo).toBeHidden();
  await expect(page.getByRole('alert')).toBeHidden();
  await expect(page.getByText('Enviando…')).toBeHidden();
  const { messages } = server.world;
  // The first attempt stored nothing and the second stored the message, so exactly one may exist.
  expect(messages.filter(({ message }) => message === 'Ya salió')).toHaveLength(1);
});

test('older messages come on request, and new ones move nothing', async ({ openAs, server }) => {
  const page = await openAs('marta@example.com', '/mensajes/106');
  await expect(page.getByText('Ya lo vi. Le escribo.').first()).toBeInViewport();

  // Only the first request for older messages is cut off, so the button has to offer another try.
  await page.route(/before_id/, (route) => route.abort(), { times: 1 });
  const older = page.getByRole('button', { name: /mensajes anteriores$/ });
  // Press the button with the keyboard. The list is still growing, so a mouse click could miss it.
  await older.press('Enter');
  // The filter makes this press wait until the button says "Reintentar". Without it, the key could
  // come before the failure shows.
  await older.filter({ hasText: 'Reintentar' }).press('Enter');
  await expect(older).toHaveText('Ver mensajes anteriores');

  // Takes the twelfth message from the end among those that member 106 wrote: with 30 of them,
  // `slice(-12)` starts at index 18. Scrolling to it leaves the newest messages behind.
  const [read] = server.world.messages.filter(({ from }) => from === 106).slice(-12);
  const reading = page.getByText(read!.message).first();
  await reading.scrollIntoViewIfNeeded();
  const place = await reading.boundingBox();
  sendDirect(server.world, 106, MARTA, 'Llegó la tela');
  // The new message may lie outside the view, so it only has to be attached. Waiting for it
  // matters, since measuring before it arrives would prove nothing.
  await expect(page.getByText('Llegó la tela')).toBeAttached();
  // The box is relative to the viewport, so equal boxes mean that the text being read hasn't
  // moved.
  expect(await reading.boundingBox()).toEqual(place);
});

test('a notification leads to what it tells of', async ({ openAs, server }) => {
  sendDirect(server.world, 106, MARTA, 'Llegó la tela');
  const page = await openAs('marta@example.com', '/');
  // The second tap of a double tap on the bell must not press "Leer todas", which appears in the
  // same place.
  await page.getByRole('button', { name: 'Notificaciones, 6 sin leer' }).evaluate((bell) => {
    // Measured before the first tap, since the bell may be gone at the second one.
    // `elementFromPoint` then finds whatever lies in its place.
    const { x, y, width, height } = bell.getBoundingClientRect();
    const tap = () =>
      (document.elementFromPoint(x + width / 2, y + height / 2) as HTMLElement).click();
    // The second tap comes as soon as the screen is drawn, before any timer can fire.
    new MutationObserver((_, observer) => {
      if (!document.body.innerText.includes('Leer todas')) return;
      // Stops first, so that changes caused by the second tap can't set off a third.
      observer.disconnect();
      tap();
    }).observe(document.body, { childList: true, subtree: true });
    (bell as HTMLElement).click();
  });
  await page.getByRole('button', { name: 'Tu perfil está completo' }).first().click();
  // One of 6 was just opened, which leaves 5. If the second tap had hit "Leer todas", there would
  // be none.
  await expect(page.getByRole('img', { name: 'Sin leer' })).toHaveCount(5);
  const notification = page.getByRole('button', { name: 'Mensaje de Rosa Elena Quiroga' });
  // Marking as read fails up to two times. The first tap reports the problem, and after OK the
  // next tap still has to lead to the conversation.
  server.fail('PUT', /leida$/, 500, { times: 2 });
  await notification.click();
  await expect(page.getByText('Revisa tu conexión.')).toBeVisible();
  await page.getByRole('button', { name: 'OK' }).click();
  await notification.click();
  await expect(page.getByRole('heading', { name: 'Rosa Elena Quiroga' })).toBeVisible();
  await expect(page.getByText('Llegó la tela').last()).toBeInViewport();

  await page.getByRole('button', { name: 'Volver' }).click();
  await page.getByRole('button', { name: 'Leer todas' }).click();
  await expect(page.getByRole('img', { name: 'Sin leer' })).toHaveCount(0);
  await page.getByRole('button', { name: 'Siguiente' }).click();
  await expect(page.getByText('2 / 3')).toBeVisible();
  await page.getByRole('button', { name: 'Volver' }).click();
  // The bell has to know the new count without a reload.
  await expect(page.getByRole('button', { name: 'Notificaciones, 0 sin leer' })).toBeVisible();
});
