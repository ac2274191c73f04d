/*
 * Checks that an order can be given its company, project manager and factory, that its proposal
 * can be sent, and that a workstation can be renamed. The tests stand alone, and each includes an
 * attempt that is refused or fails before the same step succeeds. What the user entered or opened
 * is expected to be still there for the second attempt.
 */
import { passingWords } from './app';
import { expect, test } from './test';

const DANA = 'dana@example.com';

test('an order gets its company, a project manager and a factory', async ({
  openBusiness,
  server,
}) => {
  const order = server.world.firmOrders.orders.find(({ id }) => id === 1042)!;
  // A missing company is 0, while a missing manager or factory is null. All three are cleared
  // before the page opens, so that it loads the order without them.
  Object.assign(order, { company_id: 0, admin_person_id: null, factory_workstation_id: null });
  const page = await openBusiness(DANA, '/business/orders/1042');
  const button = (name: string) => page.getByRole('button', { name, exact: true });
  // Rows are matched by pattern, because their names can hold more than the name of the company or
  // person.
  const row = (name: RegExp) => page.getByRole('button', { name });

  await button('Link a company to this order').click();
  await row(/^Lumen Diner/).click();
  await expect(page.getByTitle('Map')).toBeVisible();
  await expect(button('Open in Maps')).toBeVisible();

  await expect(page.getByText('Unassigned')).toBeVisible();
  await button('Change project manager').click();
  server.fail('PUT', '/admin/order/1042/project-manager', 403, { body: { message: 'Not yours.' } });
  await row(/^Aisha Coleman/).click();
  await expect(page.getByRole('alertdialog')).toContainText('Not yours.');
  await button('OK').click();
  // The list stays open after the refusal, so the same person can be picked again at once.
  await row(/^Aisha Coleman/).click();
  await expect(page.getByText('Unassigned')).toBeHidden();

  await button('Select factory').click();
  await row(/^Corvane Frame Works/).click();
  await expect(button('Change factory')).toBeVisible();
  await expect(page.getByText('Milwaukee, WI')).toBeVisible();
  // The ids are those of the three rows picked above: 1 for the company, 203 for the manager and 6
  // for the factory.
  expect(order).toMatchObject({
    company_id: 1,
    admin_person_id: 203,
    factory_workstation_id: 6,
  });
});

test('a proposal is sent to whom is ticked, and the sheet says when it fails', async ({
  openBusiness,
  server,
}) => {
  const page = await openBusiness(DANA, '/business/orders/1042?tab=proposal');
  const button = (name: string) => page.getByRole('button', { name, exact: true });
  await button('Send proposal to client').click();
  // The capitals are deliberate input: the address turns up in lower case among the deliveries
  // below.
  await page.getByLabel('Add another email').fill('Bo@Example.com');
  await button('+ Add').click();

  server.fail('POST', '/admin/send-proposal', 500);
  await button('Send proposal').click();
  await expect(page.getByRole('alert').last()).toContainText('Could not send the proposal.');
  // The two recipients are the address added here and one that the sheet had already ticked.
  const sent = passingWords(page, 'Proposal sent to 2 recipient(s)');
  await button('Send proposal').click();
  await sent;
  await expect(page.getByText('Sent', { exact: true })).toBeVisible();
  const mails = server.world.firmLogs.deliveries.filter(
    ({ subject }) => subject === 'Proposal for order #1042',
  );
  expect(mails.map(({ recipient_email }) => recipient_email)).toContain('bo@example.com');
  // Two deliveries in total mean that the failed attempt sent nothing.
  expect(mails).toHaveLength(2);
});

test('a workstation is corrected, and its list knows', async ({ openBusiness }) => {
  const page = await openBusiness(DANA, '/business/settings');
  await page.getByRole('link', { name: /Workstations/ }).click();
  await page.getByRole('button', { name: /Corvane Frame Works/ }).click();
  await page.getByRole('button', { name: 'Edit workstation' }).click();
  const name = page.getByRole('textbox', { name: 'Company Name' });
  await name.fill(' ');
  await page.getByRole('button', { name: 'Save' }).click();
  await expect(page.getByRole('alert')).toHaveText('Company name is required.');
  await name.fill('Corvane Frames');
  await page.getByRole('button', { name: 'Save' }).click();
  await expect(name).toBeHidden();
  await page.getByRole('button', { name: 'Go back' }).last().click();
  // The list is reached by going back and not by a reload, so it has to take over the new name by
  // itself.
  await expect(page.getByRole('button', { name: /Corvane Frames/ })).toBeVisible();
});
