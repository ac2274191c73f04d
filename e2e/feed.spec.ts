/*
 * Tests the feed: likes, comments, publishing, deleting and scrolling. The tests prepare the
 * server's posts before the app opens, then hold or fail requests while cards and screens are
 * closed, to check that likes and texts don't depend on the component that showed them. Most
 * results are checked twice, on the screen and in the server's records, because a message that was
 * stored despite an error must not be sent again.
 */
import type { Page } from '@playwright/test';

import { choosePhoto } from './app';
import { expect, test } from './test';
import { makePosts } from '../server/modules/feed';

const marta = 'marta@example.com';
const post = (page: Page, text: string) => page.getByRole('article').filter({ hasText: text });

async function scroll(page: Page, distance: number) {
  // Wheel events go to whatever is under the pointer, so it has to be over the feed first.
  await page.mouse.move(195, 500);
  // The distance is covered in steps of 500 pixels and rounded up to a whole step: 6000 takes 12
  // steps, −6500 takes 13 upwards.
  for (let done = 0; done < Math.abs(distance); done += 500) {
    await page.mouse.wheel(0, Math.sign(distance) * 500);
    // Waits for the browser's next frame, so that the list can react between steps as it would to
    // a real gesture.
    await page.evaluate(() => new Promise(requestAnimationFrame));
  }
}

test('a like outlasts its card, and a failed one is taken back', async ({ openAs, server }) => {
  const [first] = server.world.feed.posts;
  first!.caption = 'La butaca de siempre';
  const page = await openAs(marta);
  const card = post(page, 'La butaca de siempre');
  const likes = first!.likes.size;
  const answer = server.hold(/like$/);

  // A double tap must count as one like and not as a like that is taken back at once. The request
  // count at the end confirms it.
  await card.getByRole('button', { name: 'Me gusta' }).dblclick();
  const liked = card.getByRole('button', { name: 'Quitar me gusta' });
  // The answer is still held, so this number comes from the app itself. It has to survive the
  // removal of the card from the page, which the next steps bring about.
  await expect(liked).toContainText(String(likes + 1));
  await scroll(page, 6000);
  await expect(card).toHaveCount(0);
  // Goes 500 pixels further than the way down, to be sure to reach the top again.
  await scroll(page, -6500);
  await expect(liked).toContainText(String(likes + 1));
  answer();
  await expect.poll(() => first!.likes.size).toBe(likes + 1);

  // The same round again, now with the answer received, so the card is rebuilt from the settled
  // state.
  await scroll(page, 6000);
  await expect(card).toHaveCount(0);
  await scroll(page, -6500);
  await expect(liked).toContainText(String(likes + 1));

  server.fail('POST', `/admin/feed/${first!.id}/like`, 403);
  const refuse = server.hold(/like$/);
  await liked.click();
  // The name matches regardless of case and so fits both labels of the button. It is the number
  // that shows that the like was taken off, before the server has refused.
  await expect(card.getByRole('button', { name: 'Me gusta' })).toContainText(String(likes));
  refuse();
  await expect(liked).toContainText(String(likes + 1));
  // One request for the double tap and one for the refused removal.
  expect(server.requests.filter(({ path }) => path.endsWith('/like'))).toHaveLength(2);
});

test('a comment that could not be sent waits for another try', async ({ openAs, server }) => {
  const { posts } = server.world.feed;
  // The seventh post is far enough down to need scrolling, which makes the return to the same
  // place at the end worth checking.
  Object.assign(posts[6]!, { caption: 'Sillas de comedor', comments: [] });
  const page = await openAs(marta);
  const opener = post(page, 'Sillas de comedor').getByRole('button', { name: 'Ver comentarios' });
  await expect(page.getByRole('article').first()).toBeVisible();
  await scroll(page, 3500);
  await opener.click();
  await expect(page.getByText('Sé el primero en comentar.')).toBeVisible();

  const field = page.getByLabel('Comentario', { exact: true });
  const send = page.getByRole('button', { name: 'Enviar comentario' });
  // Spaces alone don't count as a comment.
  await field.fill('  ');
  await expect(send).toBeDisabled();
  await field.fill(' Qué costuras ');
  server.fail('POST', /comments$/, 500);
  await send.click();
  await expect(page.getByRole('alert')).toHaveText(/No se pudo enviar/);
  // The text stays exactly as typed, including the spaces around it, so that another try needs no
  // retyping.
  await expect(field).toHaveValue(' Qué costuras ');

  // A new post now stands at the top of the server's feed and moves the others down by one. The
  // commented post must still be in view after going back.
  posts.unshift({ ...posts[0]!, id: 1000 });
  await send.click();
  await expect(page.getByText('Qué costuras', { exact: true })).toBeVisible();
  await expect(field).toHaveValue('');
  await page.getByRole('button', { name: 'Volver' }).click();
  await expect(opener).toContainText('1');
  await expect(opener).toBeInViewport();
  // The app requests the directory entry of each author only once.
  const searches = server.requests.filter(({ path }) => path === '/directory-members');
  expect(new Set(searches.map(({ query }) => query.search)).size).toBe(searches.length);
});

test('what was written outlasts its screen, and is sent only once', async ({ openAs, server }) => {
  const { posts } = server.world.feed;
  posts[0]!.comments = [];
  const page = await openAs(marta);
  const problem = page.getByRole('alertdialog');
  const openComments = () => page.getByRole('button', { name: 'Ver comentarios' }).first().click();
  await openComments();
  const comment = page.getByLabel('Comentario', { exact: true });
  await comment.fill('Qué costuras');
  let answer = server.hold(/comments$/);
  server.fail('POST', /comments$/, 500);
  await page.getByRole('button', { name: 'Enviar comentario' }).click();
  await page.getByRole('button', { name: 'Volver' }).click();
  // The comment screen has to be gone before the answer arrives, so that the failure is reported
  // in a dialog and the text is kept without the screen.
  await expect(comment).toHaveCount(0);
  answer();
  await expect(problem).toContainText('Lo que escribiste sigue ahí');
  await problem.getByText('Ahora no').click();

  await openComments();
  await expect(comment).toHaveValue('Qué costuras');
  // The comment is stored although sending it fails. The app has to notice that and clear the
  // field, and neither the page nor the server may end up with the comment twice.
  server.fail('POST', /comments$/, 0, { stored: true });
  await page.getByRole('button', { name: 'Enviar comentario' }).click();
  await expect(comment).toHaveValue('');
  await expect(page.getByText('Qué costuras', { exact: true })).toHaveCount(1);
  await expect.poll(() => posts[0]!.comments).toHaveLength(1);
  await page.getByRole('button', { name: 'Volver' }).click();

  const open = page.getByRole('button', { name: 'Crear publicación' });
  const publish = page.getByRole('button', { name: 'Publicar' });
  const caption = page.getByLabel('Texto de la publicación');
  await open.click();
  await choosePhoto(page, () => page.getByRole('button', { name: 'Elegir de la galería' }).click());
  await caption.fill('Recién terminada');
  answer = server.hold('/admin/feed');
  server.fail('POST', '/admin/feed', 500);
  await publish.click();
  await expect(caption).not.toBeEditable();
  // Cancelling during the upload closes the form but doesn't stop the post. Opened again, the form
  // is still locked, so the same post can't be changed or sent twice.
  await page.getByRole('button', { name: 'Cancelar' }).click();
  await expect(page.getByText('Publicando…')).toBeVisible();
  await open.click();
  await expect(caption).not.toBeEditable();
  await page.getByRole('button', { name: 'Cancelar' }).click();
  answer();
  await expect(problem).toContainText('No se pudo publicar');
  await problem.getByText('OK').click();

  // After the failure the form is editable again and has its caption. After the successful try
  // below it opens empty.
  await open.click();
  await expect(caption).toHaveValue('Recién terminada');
  server.fail('POST', '/admin/feed', 0, { stored: true });
  await publish.click();
  // The new post is above the one with the comments, so it can be outside the viewport.
  await expect(post(page, 'Recién terminada')).toBeVisible();
  expect(posts.filter((one) => one.caption === 'Recién terminada')).toHaveLength(1);
  await open.click();
  await expect(caption).toHaveValue('');
});

test('a post that failed waits for one more opening', async ({ openAs, server }) => {
  const page = await openAs(marta);
  const open = () => page.getByRole('button', { name: 'Crear publicación' }).click();
  const caption = page.getByLabel('Texto de la publicación');
  const photo = page.getByRole('button', { name: 'Tocar para cambiar la foto' });
  const cancel = () => page.getByRole('button', { name: 'Cancelar' }).click();
  await open();
  await choosePhoto(page, () => page.getByRole('button', { name: 'Elegir de la galería' }).click());
  await caption.fill('Recién terminada');
  server.fail('POST', '/admin/feed', 0);
  await page.getByRole('button', { name: 'Publicar' }).click();
  await page.getByRole('alertdialog', { name: 'Error al publicar' }).getByText('OK').click();
  // The error message advises the user to check the feed first.
  await cancel();
  await open();
  await expect(photo).toBeVisible();
  await expect(caption).toHaveValue('Recién terminada');

  // The first cancel after the failure kept the draft, this second one discards it. Otherwise an
  // abandoned post would come back at every opening.
  await cancel();
  await open();
  await expect(caption).toHaveValue('');
  await expect(photo).toBeHidden();
});

test('a photo is published, seen and deleted again', async ({ openAs, server }) => {
  const page = await openAs(marta);
  await page.getByRole('button', { name: 'Crear publicación' }).click();
  await expect(page.getByRole('button', { name: 'Publicar' })).toBeDisabled();
  await choosePhoto(page, () => page.getByRole('button', { name: 'Elegir de la galería' }).click());
  await page.getByLabel('Texto de la publicación').fill('Recién terminada');
  server.fail('POST', '/admin/feed', 422, { body: { message: 'La foto es demasiado grande.' } });
  await page.getByRole('button', { name: 'Publicar' }).click();
  await expect(page.getByRole('alertdialog')).toContainText('La foto es demasiado grande.');
  await page.getByRole('button', { name: 'OK' }).click();
  // The refusal applied to one attempt, and the form still has its photo and text, so the same tap
  // now succeeds.
  await page.getByRole('button', { name: 'Publicar' }).click();

  const card = post(page, 'Recién terminada');
  await expect(card).toBeInViewport();
  await expect(card.getByRole('img', { name: /Foto publicada/ })).toBeVisible();

  // A function, because the list of requests grows and has to be counted again after the deletion.
  // The count must not change: the card disappears without the feed being read again.
  const reads = () => server.requests.filter((r) => r.path === '/admin/feed' && r.method === 'GET');
  const before = reads().length;
  await card.getByRole('button', { name: 'Opciones de mi publicación' }).click();
  await page.getByRole('button', { name: 'Borrar' }).click();
  await expect(card).toHaveCount(0);
  expect(server.world.feed.posts.some(({ caption }) => caption === 'Recién terminada')).toBe(false);
  expect(reads()).toHaveLength(before);
});

test('posts and comments that could not be read can be asked for again', async ({
  openAs,
  server,
}) => {
  // Opening and one tap on "Reintentar" would be just two reads, and both would fail. The feed
  // appears after that tap, so the app also repeats a failed read by itself.
  server.fail('GET', '/admin/feed', 500, { times: 2 });
  server.fail('GET', /comments$/, 500, { times: 2 });
  const page = await openAs(marta);
  await expect(page.getByText('No se pudo cargar el feed.')).toBeVisible();
  await page.getByRole('button', { name: 'Reintentar' }).click();
  await page.getByRole('button', { name: 'Ver comentarios' }).first().click();
  await expect(page.getByText('No se pudieron cargar los comentarios.')).toBeVisible();
  await page.getByRole('button', { name: 'Reintentar' }).click();
  await expect(page.getByText('Sé el primero en comentar.')).toBeVisible();
});

test('a thousand posts scroll by without a gap', async ({ openAs, server }) => {
  server.world.feed.posts = makePosts(1000);
  const page = await openAs(marta);
  await expect(page.getByRole('article').first()).toBeVisible();
  // Runs inside the page, so it can't use variables of the test. It returns the heights at which
  // no post is found, for example [500] if there is a blank in the middle. A point without any
  // element counts as a gap too.
  const gaps = () =>
    [100, 300, 500, 700].filter(
      (y) => !document.elementFromPoint(195, y)?.closest('[role=article]'),
    );
  for (let screen = 0; screen < 40; screen++) {
    await scroll(page, 1000);
    // Polls because cards may be drawn a moment after the scroll. The label tells which of the 40
    // steps failed.
    await expect.poll(() => page.evaluate(gaps), `after ${screen + 1} screens`).toEqual([]);
  }
});
