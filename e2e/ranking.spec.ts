/*
 * Checks the points and places in the ranking, and how its list is narrowed to a country and
 * scrolled. The first test replaces the feed with a few posts whose points can be worked out by
 * hand, then adds one while another screen is open. The second relies on the server's initial
 * members, 61 in all and 21 in one country, and lets the country's list fail before it loads.
 */
import { expect, test } from './test';

test('the ranking follows what members think of each other’s photos', async ({
  openAs,
  server,
}) => {
  // Two members share first place, with one like each. Marta's post has no photo, so the like on it
  // doesn't count.
  const post = server.world.feed.posts.find(({ image }) => image)!;
  // Each post gets its own `Set` with a single like, so no likes are shared with the post it is
  // copied from.
  const newPost = (id: number, author: number, liker: number, image: string | null) => ({
    ...post,
    id,
    author,
    image,
    likes: new Set([liker]),
    comments: [],
  });
  server.world.feed.posts = [
    newPost(1, 102, 101, post.image),
    newPost(2, 114, 101, post.image),
    newPost(3, 101, 102, null),
  ];
  const page = await openAs('marta@example.com', '/ranking');
  await expect(page.getByRole('link', { name: 'Tomás Rey, puesto 1, 1 puntos' })).toBeVisible();
  await expect(page.getByRole('link', { name: 'Pilar Ordóñez, puesto 1, 1 puntos' })).toBeVisible();
  await expect(page.getByText('Tu próximo paso')).toBeVisible();

  // Another member comments while a different screen is open. The ranking includes the comment
  // after going back.
  await page.getByRole('link', { name: /^Tomás Rey/ }).click();
  await expect(page).toHaveURL(/\/tapicero\/tomas-rey-2$/);
  const comment = { id: 1, author: 103, body: '¡Qué costura!', created_at: post.created_at };
  // The author is also the one who likes this post, and that like isn't counted: the screen shows
  // 0 likes and 1 comment, so the 2 points come from the comment.
  server.world.feed.posts.push({ ...newPost(4, 101, 101, post.image), comments: [comment] });
  await page.goBack();
  await expect(page.getByRole('link', { name: 'Marta Ibáñez, puesto 1, 2 puntos' })).toBeVisible();
  await expect(page.getByText('0 likes · 1 comentarios')).toBeVisible();
});

test('one country at a time, as far down as there are members', async ({ openAs, server }) => {
  const page = await openAs('marta@example.com', '/ranking');
  await expect(page.getByText('61 tapiceros')).toBeVisible();
  await page.getByRole('button', { name: 'Elegir país del ranking' }).click();
  // Set after the full list has loaded, so that the failures hit the request for the country.
  server.fail('GET', '/admin/feed/leaderboard', 500, { times: 2 });
  await page.getByRole('radio', { name: 'México · Tu país' }).click();

  await page.getByRole('button', { name: 'Reintentar' }).click();
  await expect(page.getByText('21 tapiceros')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Elegir país del ranking' })).toHaveText(/México/);

  const world = page.getByRole('button', { name: 'Mundial' });
  await world.click();
  await expect(page.getByText('61 tapiceros')).toBeVisible();
  await expect(world).toBeInViewport();
  // Wheel events go to whatever is under the mouse, so the pointer has to be over the list first.
  await page.getByText('Aurora Gallegos').hover();
  // Scrolls again until the last member appears. The short timeout matters: with the default one,
  // each failed try would wait for seconds before the next turn of the wheel.
  await expect(async () => {
    await page.mouse.wheel(0, 2000);
    await expect(page.getByText('Pepe')).toBeVisible({ timeout: 300 });
  }).toPass();
});
