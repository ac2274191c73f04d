/*
 * Follows one member through a single long test, from signing in over posts, comments and messages
 * to her profile and settings. All steps share one page and one server, so each starts from what
 * the earlier ones left behind. Other members act through `answerTo` and `sendDirect`, which
 * change the server's data directly while the page is open.
 */
import { chooseInProfile, choosePhoto } from './app';
import { expect, test } from './test';
import { PASSWORD } from '../server/modules/accounts';
import { answerTo, sendDirect } from '../server/modules/messages';

test('a member’s evening in the community', async ({ page, server }) => {
  // Triples the time limit, since this one test has the steps of several.
  test.slow();
  await page.goto('/');
  // The labels are English up to the sign-in and Spanish after it, until Marta changes the
  // language.
  await page.getByLabel('Email').fill('marta@example.com');
  await page.getByLabel('Password', { exact: true }).fill(PASSWORD);
  await page.getByRole('button', { name: 'Sign In' }).click();

  // Marta likes another member's post and comments on it.
  await page.getByRole('button', { name: 'Me gusta', exact: true }).first().click();
  await expect(page.getByRole('button', { name: 'Quitar me gusta' }).first()).toBeVisible();
  await page.getByRole('button', { name: 'Ver comentarios' }).first().click();
  await page.getByLabel('Comentario', { exact: true }).fill('¡Qué costuras!');
  await page.getByRole('button', { name: 'Enviar comentario' }).click();
  await expect(page.getByText('¡Qué costuras!')).toBeVisible();
  await page.getByRole('button', { name: 'Volver' }).click();

  // She publishes a post of her own.
  await page.getByRole('button', { name: 'Crear publicación' }).click();
  // The tap is passed as a function, so `choosePhoto` decides when it happens.
  await choosePhoto(page, () => page.getByRole('button', { name: 'Elegir de la galería' }).click());
  await page.getByPlaceholder(/Cuenta del trabajo/).fill('Butaca en lino, lista para su dueña.');
  await page.getByRole('button', { name: 'Publicar' }).click();
  await expect(page.getByText('Butaca en lino, lista para su dueña.')).toBeVisible();

  // She finds another upholsterer, follows him and sends him a message.
  await page.getByRole('tab', { name: 'Directorio' }).click();
  await page.getByLabel('Buscar tapiceros').fill('prado');
  await page.getByRole('button', { name: 'Seguir a Julián Prado' }).click();
  await expect(page.getByRole('button', { name: 'Dejar de seguir a Julián Prado' })).toBeVisible();
  await page.getByRole('button', { name: 'Ver perfil de Julián Prado' }).click();
  await page.getByRole('button', { name: 'Mensajes', exact: true }).click();
  await choosePhoto(page, () => page.getByRole('button', { name: 'Adjuntar foto' }).click());
  await page.getByLabel('Escribir mensaje').fill('¿Qué hilo usarías aquí?');
  await page.getByRole('button', { name: 'Enviar mensaje' }).click();
  // Creates the other member's reply to Marta, whose id is 101, and returns it. The page has to
  // show its text without being reloaded.
  const { message } = answerTo(server.world, 101);
  await expect(page.getByText(message).last()).toBeVisible();

  // She opens another message from its notification.
  sendDirect(server.world, 106, 101, 'Llegó la tela');
  await page.goto('/');
  // The bell's name also contains the number of unread notifications, so only its beginning is
  // matched.
  await page.getByRole('button', { name: /^Notificaciones/ }).click();
  await page.getByRole('button', { name: 'Mensaje de Rosa Elena Quiroga' }).click();
  await expect(page.getByText('Llegó la tela').last()).toBeVisible();

  // She edits her profile, and changes the language and the theme.
  await page.goto('/');
  await page.getByRole('button', { name: 'Mi cuenta' }).click();
  await chooseInProfile(page, 'Editar perfil');
  await page.getByLabel('Ciudad').fill('Cholula');
  await page.getByRole('button', { name: 'Guardar perfil' }).click();
  await expect(page.getByText('Cholula, México').last()).toBeVisible();
  await chooseInProfile(page, 'Idioma');
  // "Appearance" and "Directory" are looked up in English from here on, so this step can't move up
  // without changing those names.
  await page.getByRole('radio', { name: 'English' }).click();
  await page.getByRole('button', { name: 'Volver' }).click();
  await chooseInProfile(page, 'Appearance');
  await page.getByRole('radio', { name: /Editorial/ }).click();
  await page.getByRole('button', { name: 'Volver' }).click();
  await expect(page.getByRole('tab', { name: 'Directory' })).toBeVisible();
  // Both choices have to reach the account on the server, not just the screen.
  expect(server.world.accounts[0]!.preferences).toMatchObject({ idioma: 'en', tema: 'editorial' });
});
