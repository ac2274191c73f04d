import { expect, test } from './test';

test('an appointment with somebody new stands on the calendar once, though the first try fails', async ({
  openAs,
  server,
}) => {
  const page = await openAs('dana@example.com', '/negocio/4');
  const press = (name: string) => page.getByRole('button', { name, exact: true }).click();
  const write = (field: string, text: string) =>
    page.getByRole('textbox', { name: field, exact: true }).fill(text);

  await page.getByRole('link', { name: 'Calendar' }).click();
  await press('New event');
  await expect(page.getByRole('textbox', { name: 'Title' })).toBeFocused();
  await write('Title', 'Measure the bar');
  await page.getByRole('button', { name: 'Start: 9:00 AM' }).click();
  await page.getByRole('radio', { name: '8', exact: true }).click();
  await press('Done');

  await press('Add guests');
  await page.getByRole('tab', { name: 'Clients' }).click();
  await write('Search clients or type an email', 'Ines Duarte');
  await press('Add "Ines Duarte" as a new contact Create it and add as a guest');
  await page.getByText('Instagram').click();
  await press('Create contact');
  await press('Done (1)');
  await press('Link order');
  await write('Search by order # or client', '1042');
  await page.getByRole('button', { name: /^#1042 / }).click();

  server.fail('POST', '/admin/calendar-events', 500);
  await press('Create event');
  await expect(page.getByText('Could not create event')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Remove Ines Duarte' })).toBeVisible();
  await press('Create event');

  await expect(page.getByText('Measure the bar')).toBeVisible();
  await expect(page.getByText('8:00 AM')).toBeVisible();
  const guest = server.world.contacts.find(({ name }) => name === 'Ines Duarte');
  const made = server.world.firmCalendar.filter(({ title }) => title === 'Measure the bar');
  expect(made).toMatchObject([{ calendar_id: 104, person_ids: [guest!.id], order_id: 1042 }]);
});

test.describe('on a small phone', () => {
  test.use({ ownBrowser: true });

  test('places for an address come into sight, and make room for what follows', async ({
    openBusiness,
  }) => {
    const page = await openBusiness('dana@example.com', '/business/production-calendar');
    await page.setViewportSize({ width: 360, height: 640 });
    await page.getByRole('button', { name: 'New event' }).click();
    await expect(page.getByRole('textbox', { name: 'Title' })).toBeFocused();
    await page.getByRole('textbox', { name: 'Location' }).fill('street');
    const place = page.getByRole('button', { name: /Oak Street Coffee/ });
    await expect(place).toBeInViewport({ ratio: 1 });
    await page.getByText('No order linked.').click();
    await expect(place).toBeHidden();
  });
});
