import { expect, test } from './test';

test('an opportunity with a new company is made once, though its first tries fail', async ({
  openAs,
  server,
}) => {
  const { companies, opportunities } = server.world;
  const before = { companies: companies.length, opportunities: opportunities.opportunities.length };
  const page = await openAs('dana@example.com', '/negocio/4');
  const button = (name: string) => page.getByRole('button', { name, exact: true });
  await page.getByRole('link', { name: 'Opportunities' }).click();
  await button('Add opportunity').click();

  await button('Contact: Select a contact').click();
  await page.getByRole('button', { name: /Ada Byrne/ }).click();
  await button('Company: Select or create a company').click();
  await page.getByLabel('Search your CRM or Google…').fill('Zinc Counter');
  await button('Not found — add “Zinc Counter” manually').click();
  await page.getByLabel('City').fill('Gary');

  // The company is stored, although the response is lost. Its address is rejected.
  server.fail('POST', '/admin/company', 0, { stored: true });
  server.fail('POST', '/admin/company-location', 422, { body: { message: 'Unknown city.' } });
  await button('Create company').click();
  await expect(page.getByRole('alert')).toContainText(/its address isn't[^]*Unknown city/);
  await button('Save address').click();
  await expect(button('Company: Zinc Counter')).toBeVisible();

  await page.getByLabel('Value').fill('4200');
  server.fail('POST', '/admin/opportunities', 500, { body: { message: 'Busy. Try again.' } });
  await button('Create Opportunity').click();
  await expect(page.getByText('Busy. Try again.')).toBeVisible();
  server.fail('POST', '/admin/opportunities', 0, { stored: true });
  await button('Create Opportunity').click();
  await page.getByRole('tab', { name: 'Client intake' }).click();
  await expect(page.getByText('$4,200.00')).toBeVisible();

  const [company, ...others] = companies.slice(before.companies);
  expect(others).toEqual([]);
  expect(company).toMatchObject({ name: 'Zinc Counter', locations: [{ city: 'Gary' }] });
  expect(opportunities.opportunities.slice(before.opportunities)).toMatchObject([
    { name: 'Zinc Counter', company_id: company!.id, value: '4200', pipeline_stage_id: 11 },
  ]);
});

test('a task for two people is made once, and changed', async ({ openAs, server }) => {
  const { tasks } = server.world;
  const before = tasks.length;
  const page = await openAs('dana@example.com', '/negocio/4');
  const button = (name: string | RegExp) => page.getByRole('button', { name });
  await page.getByRole('link', { name: 'Tasks' }).click();
  await button('New task').click();
  await page.getByLabel('Name').fill('Sweep the cutting room');
  await button('Assignees: Assign people').click();
  await page.getByRole('checkbox', { name: 'Owen Pratt' }).click();
  await page.getByRole('checkbox', { name: 'Gus Novak' }).click();
  await button('Done · 2 selected').click();

  server.fail('POST', '/admin/task', 500, { body: { message: 'Busy. Try again.' } });
  await button('Create task').click();
  await expect(page.getByText('Busy. Try again.')).toBeVisible();
  server.fail('POST', '/admin/task', 0, { stored: true });
  await button('Create task').click();
  await button(/Sweep the cutting room/).click();
  await button('Task actions').click();
  await button('Edit').click();
  await expect(button('Assignees: Owen Pratt, Gus Novak')).toBeVisible();

  await page.getByRole('radio', { name: 'Urgent' }).click();
  await button('Save changes').click();
  await expect(page.getByRole('heading', { name: 'Edit task' })).toBeHidden();
  const people = [{ id: 105 }, { id: 204 }];
  expect(tasks.slice(before)).toMatchObject([{ priority: 'Urgent', assigned_persons: people }]);
});
