/*
 * Takes one group chat from renaming to the admin's departure, through the app's screens. The
 * steps depend on their order, since the names and counts follow from the earlier ones. `group()`
 * looks up the server's copy, both to change it as a colleague would and to check the result.
 */
import { expect, test } from './test';

const DANA = 104;

test('an admin renames a group, brings somebody in and another one out, and leaves', async ({
  openBusiness,
  server,
}) => {
  const page = await openBusiness('dana@example.com', '/business/chat/group/62');
  const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true });
  const group = () => server.world.chat.groups.find(({ id }) => id === 62)!;

  await button('Edit group info').click();
  await page.getByRole('textbox', { name: 'Group name' }).fill(' ');
  await button('Save').click();
  await expect(page.getByText('The group name cannot be empty.')).toBeVisible();
  await button('OK').click();
  await page.getByRole('textbox', { name: 'Group name' }).fill('Cutting & sewing');
  // Fails one save. The next press sends the typed name without filling in the field again, so the
  // form must have kept it.
  server.fail('PUT', '/admin/chat/groups/62', 500);
  await button('Save').click();
  await expect(page.getByText('The group could not be updated.')).toBeVisible();
  await button('OK').click();
  // The save doesn't overwrite what a colleague has changed in the meantime.
  group().description = 'We meet at nine.';
  await button('Save').click();
  await expect(page.getByRole('heading', { name: 'Cutting & sewing' })).toBeVisible();
  await expect(page.getByText('We meet at nine.')).toBeVisible();

  await button('Add').click();
  await expect(page.getByRole('checkbox', { name: 'Pilar Ruiz' })).toBeHidden();
  await page.getByRole('checkbox', { name: 'Gus Novak' }).click();
  await page.getByRole('checkbox', { name: 'Theo Brandt' }).click();
  await button('Add (2)').click();
  // Four members were there before, so two more make six; removing one then leaves five.
  await expect(page.getByText('6 members')).toBeVisible();

  await button(/Walt Jennings/).click();
  await button('Remove from group').click();
  await button('Remove').click();
  await expect(page.getByText('5 members')).toBeVisible();
  await expect(page.getByText('Walt Jennings')).toBeHidden();

  await button(/Dana Whitfield \(You\)/).click();
  await button('Remove admin').click();
  await expect(page.getByText('This is the only admin.')).toBeVisible();
  await button('OK').click();

  await button('Leave group').click();
  await expect(page.getByText('Leave "Cutting & sewing"?')).toBeVisible();
  await button('Leave').click();
  await expect(page).toHaveURL(/\/business\/messages$/);
  // `arrayContaining` is negated with a single id, which makes it mean that Dana is absent. With
  // two ids, it would also accept a list that has one of them.
  expect(group()).toMatchObject({
    name: 'Cutting & sewing',
    members: expect.not.arrayContaining([DANA]),
  });
});
