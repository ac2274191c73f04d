import { chooseInProfile, choosePhoto } from './app';
import { expect, test } from './test';

test('what members say of themselves lasts, and a failed save keeps what they typed', async ({
  openAs,
  server,
}) => {
  const page = await openAs('marta@example.com', '/cuenta');
  await choosePhoto(page, () => chooseInProfile(page, 'Editar foto'));
  // The upload goes on after `choosePhoto` has handed over the file, so this polls. The avatar's
  // address has to end in the name of that file.
  await expect.poll(() => server.world.members[0]!.avatar).toMatch(/velmora-logo\.png$/);

  await chooseInProfile(page, 'Editar perfil');
  const city = page.getByLabel('Ciudad');
  const save = page.getByRole('button', { name: 'Guardar perfil' });
  await expect(save).toBeDisabled();
  await city.fill('Cholula');
  server.fail('PUT', '/directory/me', 500);
  await save.click();
  await page.getByRole('alertdialog', { name: 'No se pudo guardar' }).getByText('OK').click();
  await expect(city).toHaveValue('Cholula');

  // The answer is kept back until `answer()` runs. Without that, the field could be locked for too
  // short a time to be observed.
  const answer = server.hold('/directory/me');
  await save.click();
  await expect(city).not.toBeEditable();
  answer();
  await expect(page.getByText('Cholula, México')).toBeVisible();
  const saves = server.requests.filter(({ path }) => path === '/directory/me');
  const sent = { city: 'Cholula', country: 'México', specialty: 'Muebles clásicos' };
  // The refused save counts as well: one request answered with 500 and one that was held make two.
  // The test typed only the city, so the country and the specialty have to come from the loaded
  // profile.
  expect(saves.map(({ body }) => body)).toMatchObject([sent, sent]);

  await page.reload();
  await expect(page.getByText('Cholula, México')).toBeVisible();

  // The form for a quote from photos starts with the profile's city.
  const quotes = page.getByRole('tab', { name: 'Cotizar' });
  await quotes.click();
  await expect(page.getByText('Cholula, México · Editar')).toBeVisible();
  await page.getByRole('tab', { name: 'Feed' }).click();
  await page.getByRole('button', { name: 'Mi cuenta' }).click();
  await chooseInProfile(page, 'Editar perfil');
  await city.fill('Atlixco');
  await save.click();
  await expect(page.getByText('Atlixco, México').last()).toBeVisible();
  await quotes.click();
  await expect(page.getByText('Atlixco, México · Editar')).toBeVisible();
});

test('language, time zone and theme last', async ({ openAs, server }) => {
  const page = await openAs('tomas@example.com', '/cuenta');
  const ink = () =>
    page
      .getByRole('heading')
      .last()
      .evaluate((title) => getComputedStyle(title).color);
  const before = await ink();

  await chooseInProfile(page, 'Idioma');
  await page.getByRole('radio', { name: 'English' }).click();
  await expect(page.getByText('Saved')).toBeVisible();
  await page.getByRole('button', { name: 'Volver' }).click();

  await chooseInProfile(page, 'Time zone');
  const search = page.getByLabel('Search time zones');
  await search.fill('new york');
  await expect(page.getByRole('radio')).toHaveCount(1);
  await search.clear();
  await expect(page.getByRole('radio', { name: 'UTC' })).toBeInViewport();
  await search.fill('new york');
  await page.getByRole('radio', { name: 'America/New York' }).click();
  await expect(page.getByText('Saved')).toBeVisible();
  await page.getByRole('button', { name: 'Volver' }).click();

  await chooseInProfile(page, 'Appearance');
  await page.getByRole('radio', { name: 'Editorial, Paper and ink' }).click();
  await expect(page.getByText('Theme saved')).toBeVisible();
  await page.reload();
  await expect(page.getByRole('radio', { name: 'Editorial, Paper and ink' })).toBeChecked();
  expect(await ink()).not.toBe(before);
  // `toEqual` allows no further settings. The zone is stored under its identifier,
  // `America/New_York`, although the list shows it with a space.
  expect(server.world.accounts[1]!.preferences).toEqual({
    idioma: 'en',
    zona_horaria: 'America/New_York',
    tema: 'editorial',
  });
});

test('a photo of the portfolio is a post: it comes and goes as one', async ({ openAs, server }) => {
  // Leave so few posts that all of Marta's photos fit on one page.
  const { feed } = server.world;
  feed.posts = feed.posts.slice(0, 60);
  // Two requests get status 200 with an empty object. The screen has to tell from the content that
  // the load failed, as the status reports success.
  server.fail('GET', '/velmora/me/profile', 200, { body: {}, times: 2 });
  const page = await openAs('marta@example.com', '/cuenta');
  await page.getByText('No se pudieron cargar tus fotos. Reintentar').click();
  // Counted after the cut above. From 60 posts, the test goes to 61 with the upload, stays there
  // when the deletion is refused, and then goes down to 60 and 59.
  const count = server.world.feed.posts.length;
  await choosePhoto(page, () => page.getByRole('button', { name: 'Agregar foto' }).click());
  await expect.poll(() => server.world.feed.posts.length).toBe(count + 1);
  const added = page.getByRole('button', { name: 'Ver foto del trabajo' }).first();
  await expect(added).toBeVisible();

  server.fail('DELETE', /^\/admin\/feed\//, 500, { times: 2 });
  const bin = page.getByRole('button', { name: 'Eliminar foto del portafolio' }).first();
  await bin.click();
  await page.getByRole('button', { name: 'Eliminar', exact: true }).click();
  await page.getByRole('alertdialog', { name: 'No se pudo eliminar' }).getByText('OK').click();
  expect(server.world.feed.posts).toHaveLength(count + 1);
  await bin.click();
  await page.getByRole('button', { name: 'Eliminar', exact: true }).click();
  await expect.poll(() => server.world.feed.posts.length).toBe(count);

  const photos = page.getByRole('button', { name: 'Eliminar foto del portafolio' });
  const ownPhotos = () => feed.posts.filter(({ author, image }) => author === 101 && image);
  await expect(photos).toHaveCount(ownPhotos().length);
  await page.getByRole('tab', { name: 'Feed' }).click();
  await page.getByRole('button', { name: 'Opciones de mi publicación' }).first().click();
  await page.getByRole('button', { name: 'Borrar' }).click();
  await expect.poll(() => server.world.feed.posts.length).toBe(count - 1);
  await page.getByRole('button', { name: 'Mi cuenta' }).click();
  // `ownPhotos` counts on the server again, so the number is right whether or not the post deleted
  // in the feed had a photo.
  await expect(photos).toHaveCount(ownPhotos().length);
});
