import type { Page } from '@playwright/test';

import { choosePhoto } from './app';
import { expect, test } from './test';
import { makePosts } from '../server/modules/feed';

const marta = 'marta@example.com';
const post = (page: Page, text: string) => page.getByRole('article').filter({ hasText: text });

async function scroll(page: Page, distance: number) {
  await page.mouse.move(195, 500);
  for (let done = 0; done < Math.abs(distance); done += 500) {
    await page.mouse.wheel(0, Math.sign(distance) * 500);
    await page.waitForTimeout(30);
  }
}

test('a like outlasts its card, and a failed one is taken back', async ({ openAs, server }) => {
  const [first] = server.world.feed.posts;
  first!.caption = 'La butaca de siempre';
  const page = await openAs(marta);
  const card = post(page, 'La butaca de siempre');
  const likes = first!.likes.size;
  const answer = server.hold(/like$/);

  await card.getByRole('button', { name: 'Me gusta' }).dblclick();
  const liked = card.getByRole('button', { name: 'Quitar me gusta' });
  await expect(liked).toContainText(String(likes + 1));
  answer();
  await expect.poll(() => first!.likes.size).toBe(likes + 1);

  await scroll(page, 6000);
  await expect(card).toHaveCount(0);
  await scroll(page, -6500);
  await expect(liked).toContainText(String(likes + 1));

  server.fail('POST', `/admin/feed/${first!.id}/like`, 500);
  const refuse = server.hold(/like$/);
  await liked.click();
  await expect(card.getByRole('button', { name: 'Me gusta' })).toContainText(String(likes));
  refuse();
  await expect(liked).toContainText(String(likes + 1));
  expect(server.requests.filter(({ path }) => path.endsWith('/like'))).toHaveLength(2);
});

test('a comment that could not be sent waits for another try', async ({ openAs, server }) => {
  const { posts } = server.world.feed;
  Object.assign(posts[6]!, { caption: 'Sillas de comedor', comments: [] });
  const page = await openAs(marta);
  const opener = post(page, 'Sillas de comedor').getByRole('button', { name: 'Ver comentarios' });
  await expect(page.getByRole('article').first()).toBeVisible();
  await scroll(page, 3500);
  await opener.click();
  await expect(page.getByText('Sé el primero en comentar.')).toBeVisible();

  const field = page.getByLabel('Comentario', { exact: true });
  const send = page.getByRole('button', { name: 'Enviar comentario' });
  await field.fill('  ');
  await expect(send).toBeDisabled();
  await field.fill(' Qué costuras ');
  server.fail('POST', /comments$/, 500);
  await send.click();
  await expect(page.getByRole('alert')).toHaveText(/No se pudo enviar/);
  await expect(field).toHaveValue(' Qué costuras ');

  const searches = () => server.requests.filter(({ path }) => path === '/directory-members').length;
  const before = searches();
  posts.unshift({ ...posts[0]!, id: 1000 });
  await send.click();
  await expect(page.getByText('Qué costuras', { exact: true })).toBeVisible();
  await expect(field).toHaveValue('');
  await page.getByRole('button', { name: 'Volver' }).click();
  await expect(opener).toContainText('1');
  await expect(opener).toBeInViewport();
  expect(searches()).toBe(before);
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
  await page.getByRole('button', { name: 'Publicar' }).click();

  const card = post(page, 'Recién terminada');
  await expect(card).toBeInViewport();
  await expect(card.getByRole('img', { name: /Foto publicada/ })).toBeVisible();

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
  const gaps = () =>
    [100, 300, 500, 700].filter(
      (y) => !document.elementFromPoint(195, y)?.closest('[role=article]'),
    );
  for (let screen = 0; screen < 40; screen++) {
    await scroll(page, 1000);
    await expect.poll(() => page.evaluate(gaps), `after ${screen + 1} screens`).toEqual([]);
  }
});
