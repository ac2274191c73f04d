/*
 * Drives the inventory and vendor screens in the browser and compares them with `server.world`,
 * the data that the server answers from. The first test carries one material through a running
 * stock of 61, 70.5, 60.5, 50.5, 40.5 and 30, so each step relies on the one before it. Writes to
 * the material from the test stand for colleagues' changes that the open page hasn't read yet. The
 * second test takes a vendor from an empty form to a commented record.
 */
import { button, holdRow } from './app';
import { expect, test } from './test';

const dana = 'dana@example.com';

test('material goes in and out, and an edit from the list keeps the stock', async ({
  openBusiness,
  server,
}) => {
  // This is the server's own record, not a copy. Writing to `coffee.stock` changes what the app
  // reads next, and the last check on `coffee` sees what the app has saved.
  const coffee = server.world.inventory.find(({ color }) => color === 'V881 Coffee')!;
  coffee.stock = 61;
  const page = await openBusiness(dana, '/business/inventory');
  await button(page, 'Open V881 Coffee').click();

  await button(page, 'Material In').click();
  await page.getByLabel('Quantity').fill('9.5');
  await button(page, 'Save').click();
  await expect(page.getByText('70.5 yards', { exact: true })).toBeVisible();

  // Taking out more than the stock is rejected. The reopened form still has the input.
  await button(page, 'Material Out').click();
  await page.getByLabel('Quantity').fill('100');
  await page.getByLabel('Description').fill('Corner booths');
  await button(page, 'Save').click();
  await expect(page.getByText('There are only 70.5 yards left.')).toBeVisible();
  await button(page, 'Cancel').click();
  await button(page, 'Material Out').click();
  await expect(page.getByLabel('Description')).toHaveValue('Corner booths');
  await page.getByLabel('Quantity').fill('10');
  await button(page, 'Save').click();
  await expect(page.getByText('60.5 yards', { exact: true })).toBeVisible();
  await expect(page.getByText('Out: 10 yards. Corner booths')).toBeVisible();

  // A colleague takes out the same quantity, while this user's request never reaches the server.
  coffee.stock = 50.5;
  // `times: 1` drops only the first request, so the second Save gets through. The colleague's 10
  // yards leave 50.5, the same number that this user's own 10 would have left (60.5 - 10). The
  // stock alone therefore can't tell whether the request was stored.
  await page.route('**/material-warehouse-out', (route) => route.abort(), { times: 1 });
  await button(page, 'Material Out').click();
  await page.getByLabel('Quantity').fill('10');
  await button(page, 'Save').click();
  await expect(page.getByText(/the stock is still 50.5/)).toBeVisible();
  await button(page, 'Save').click();
  // 50.5 - 10 = 40.5, so the withdrawal counts once, on top of the colleague's.
  await expect(page.getByText('40.5 yards', { exact: true })).toBeVisible();

  await button(page, 'Add').click();
  await page.getByLabel('Note').fill('The new roll is a shade darker.');
  await button(page, 'Save').click();
  await expect(page.getByText('The new roll is a shade darker.')).toBeVisible();

  await button(page, 'Go back').click();
  await expect(button(page, 'Open V881 Coffee')).toContainText('Stock: 40.5 yards');
  // A colleague takes out some of the material while the list is open.
  coffee.stock = 30;
  // The list still says 40.5 while the server has 30. Only the name is edited, so sending the old
  // stock along would undo the colleague's withdrawal.
  await holdRow(page, 'Open V881 Coffee');
  await button(page, 'Edit').click();
  await page.getByLabel('Color / Name').fill('V881 Espresso');
  await button(page, 'Save').click();
  await expect(button(page, 'Open V881 Espresso')).toContainText('Stock: 30 yards');
  expect(coffee).toMatchObject({ color: 'V881 Espresso', stock: 30, vendor_id: 4 });

  await holdRow(page, 'Open V882 Oxblood');
  await button(page, 'Delete').click();
  await expect(page.getByText('Delete V882 Oxblood? This cannot be undone.')).toBeVisible();
  await button(page, 'Delete').click();
  await expect(button(page, 'Open V882 Oxblood')).toBeHidden();
});

test('a vendor is made, corrected and commented', async ({ openBusiness, server }) => {
  const { vendors } = server.world;
  const page = await openBusiness(dana, '/business/vendors');
  await button(page, 'Add Vendor').click();
  // The rejected form has to stay open, since the name is filled in right after the message.
  await button(page, 'Create').click();
  await expect(page.getByText('Please complete all fields.')).toBeVisible();
  await page.getByLabel('Name').fill('Wicker Park Webbing');
  await button(page, 'Create').click();

  await page.getByPlaceholder('Search vendors...').fill('wicker');
  await button(page, 'Open Wicker Park Webbing').click();
  await button(page, 'Edit vendor').click();
  await page.getByLabel('City').fill('Chicago');
  await page.getByRole('switch', { name: 'Status' }).click();
  // More than one Save can match while the edit form is open, and `last()` takes the latest in the
  // document.
  await button(page, 'Save').last().click();
  await expect(page.getByText('Chicago', { exact: true }).last()).toBeVisible();
  // The new vendor is expected at the front of the rows. Its status is a string, and one tap on
  // the switch makes it '0'.
  expect(vendors.rows[0]).toMatchObject({ city: 'Chicago', status: '0' });

  await page.getByLabel('Write a comment').fill('  They deliver on Tuesdays. ');
  await button(page, 'Save').click();
  await expect(page.getByText('They deliver on Tuesdays.', { exact: true })).toBeVisible();
  await expect(page.getByLabel('Write a comment')).toHaveValue('');
  await expect(page.getByText('Dana Whitfield')).toBeVisible();
  // `getByText` ignores spaces at the ends even with `exact`, so only this comparison proves that
  // the comment was trimmed.
  expect(vendors.comments[0]!.description).toBe('They deliver on Tuesdays.');
});
