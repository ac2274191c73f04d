/*
 * Covers the directory of colleagues: searching, following, opening a profile to write to someone,
 * and the map of who is near. Expected counts and names are read from server.world, where the
 * signed-in member has id 101, so they follow the seeded data. The map lives in an iframe and is
 * checked from both sides, as the page's search changes its markers and its popups lead back to a
 * profile.
 */
import { expect, test } from './test';

test('finds a colleague by city and trade, follows and writes to them', async ({
  openAs,
  server,
}) => {
  const page = await openAs('marta@example.com', '/cuenta');
  const followed = server.world.members.filter(({ followers }) => followers.has(101)).length;
  await expect(page.getByText(`${followed}Siguiendo`)).toBeVisible();
  await page.getByRole('tab', { name: 'Directorio' }).click();
  await expect(page.getByText('61 COLEGAS')).toBeVisible();
  // Two words from different fields, typed without the accent of “México”, must both apply and
  // leave one colleague.
  await page.getByLabel('Buscar tapiceros').fill('mexico cuero');
  await expect(page.getByText('1 COLEGAS')).toBeVisible();

  await page.getByRole('button', { name: 'Seguir a Tomás Rey' }).click();
  await expect(page.getByRole('button', { name: 'Dejar de seguir a Tomás Rey' })).toBeVisible();
  await page.getByRole('tab', { name: 'Feed' }).click();
  await page.getByRole('button', { name: 'Mi cuenta' }).click();
  await expect(page.getByText(`${followed + 1}Siguiendo`)).toBeVisible();
  await page.getByRole('tab', { name: 'Directorio' }).click();
  // The unfollow fails, so once the error is dismissed member 101 must still be among the
  // followers.
  server.fail('DELETE', '/velmora/102/follow', 500, { times: 2 });
  await page.getByRole('button', { name: 'Dejar de seguir a Tomás Rey' }).click();
  await page.getByRole('alertdialog').getByText('OK').click();
  expect(server.world.members[1]!.followers).toContain(101);

  await page.getByRole('button', { name: 'Ver perfil de Tomás Rey' }).click();
  await expect(
    page.getByText(String(server.world.members[1]!.followers.size), { exact: true }),
  ).toBeVisible();
  await page.getByRole('button', { name: 'Mensajes' }).click();
  await expect(page).toHaveURL(/\/mensajes\/102\?nombre=/);
});

test('shows who is near on a map, which stays as it is while one searches', async ({
  openAs,
  server,
  context,
}) => {
  const neighbour = server.world.members.find(({ name }) => name === 'Jimena Arriaga')!;
  // Each part can spoil a name placed in the map's page: </script> ends a script, $& is a pattern
  // in String.replace, and U+2028 is a line separator. The slug below has a slash and a question
  // mark, which change a URL unless encoded.
  neighbour.name = `Jimena </script><img src=x onerror="fail()"> $& \u2028 Arriaga`;
  neighbour.slug = 'jimena/arriaga?';
  await context.route(/cartocdn/, (route) => route.abort());
  // A thousandth of a degree of latitude is about 111 metres, which gives the “<1 km” expected
  // below.
  await context.setGeolocation({ latitude: neighbour.lat! + 0.001, longitude: neighbour.lng! });
  const page = await openAs('marta@example.com', '/directorio');
  const map = page.frameLocator('iframe[title="Mapa de tapiceros"]');

  // Location permission has not been granted yet, so the first click must lead to the hint to
  // search by city; the second comes after the grant.
  await page.getByRole('button', { name: 'Cerca de mí' }).click();
  await expect(page.getByText('Puedes buscar por ciudad')).toBeVisible();
  await context.grantPermissions(['geolocation']);
  await page.getByRole('button', { name: 'Cerca de mí' }).click();
  await expect(page.getByText('Puebla, México · <1 km')).toBeVisible();
  await expect(map.getByRole('button', { name: 'Tu ubicación' })).toBeVisible();
  await expect(map.getByText('Falta el fondo del mapa.')).toBeVisible();

  // The mark lives in the iframe's current document. Reloading the map for a search would lose it,
  // so finding it afterwards proves that the markers were changed in place.
  await map.locator('body').evaluate((body) => body.setAttribute('data-opened', 'once'));
  await page.getByLabel('Buscar tapiceros').fill('jimena');
  await expect(map.getByRole('button', { name: /^Ver / })).toHaveCount(1);
  await expect(map.locator('body')).toHaveAttribute('data-opened', 'once');

  const own = map.getByText('Tu ubicación');
  await map.getByRole('button', { name: 'Tu ubicación' }).press('Enter');
  await expect(own).toBeVisible();
  await map.getByRole('button', { name: /^Ver Jimena/ }).press('Enter');
  await expect(map.getByText(neighbour.name)).toBeVisible();
  // Opening Jimena's popup must close the one for the user's own position.
  await expect(own).toBeHidden();
  await map.getByRole('button', { name: 'Ver perfil' }).click();
  await expect(page.getByRole('heading', { name: neighbour.name })).toBeVisible();
});
