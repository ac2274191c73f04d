import { expect, test } from './test';
import { toDateKey } from '../src/core/dates/day-key';

/** Returns the date that is `days` days from now. */
function dayIn(days: number) {
  const day = new Date();
  day.setDate(day.getDate() + days);
  return day;
}

/** Formats a date as "Jun 17" or, with a weekday, as "Wed, Jun 17". */
const inWords = (day: Date, weekday?: 'short') =>
  day.toLocaleDateString('en-US', { weekday, month: 'short', day: 'numeric' });

const startOfToday = () => new RegExp(`^${inWords(dayIn(0), 'short')}`);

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
  // Wait until the form's first field has the focus. It then scrolls into view, which could move
  // the next button away.
  await expect(page.getByRole('textbox', { name: 'First name' })).toBeFocused();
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

  await expect(page.getByRole('button', { name: startOfToday() })).toContainText('Measure the bar');
  await page.getByRole('tab', { name: 'Today' }).click();
  await expect(page.getByRole('button', { name: 'Measure the bar 8:00 AM' })).toBeVisible();
  const guest = server.world.contacts.find(({ name }) => name === 'Ines Duarte');
  const made = server.world.firmCalendar.filter(({ title }) => title === 'Measure the bar');
  expect(made).toMatchObject([{ calendar_id: 104, person_ids: [guest!.id], order_id: 1042 }]);
});

test('month, week and day agree on a job, whose status is changed where it stands', async ({
  openBusiness,
  server,
}) => {
  const page = await openBusiness('dana@example.com', '/business/production-calendar');
  const job = server.world.productionCalendar.find(({ title }) => title!.startsWith('Foam'))!;
  const today = page.getByRole('button', { name: startOfToday() });
  const block = page.getByRole('button', { name: `${job.title} 14:00:00` });
  const status = (name: string) => page.getByRole('radio', { name });

  await expect(today).toContainText(job.title!);
  await today.click();
  await expect(block).toBeVisible();
  await page.getByRole('button', { name: 'Close' }).click();
  for (const view of ['Week', 'Today']) {
    await page.getByRole('tab', { name: view }).click();
    await expect(block).toBeVisible();
  }

  await block.click();
  await expect(
    page.getByText(dayIn(0).toLocaleDateString('en-US', { dateStyle: 'full' })),
  ).toBeVisible();
  const answer = server.hold(`/admin/production-calendar/${job.id}`);
  server.fail('PUT', `/admin/production-calendar/${job.id}`, 500);
  await status('Completed').click();
  await expect(status('Completed')).toBeChecked();
  answer();
  await expect(status('In Progress')).toBeChecked();
  const before = { ...job };
  await status('Completed').click();
  await expect(status('Completed')).toBeHidden();
  expect(job).toMatchObject({ ...before, status: 'completed' });
  await block.click();
  await expect(status('Completed')).toBeChecked();
});

test('weeks past the end of the month show their events, and only their makers change the jobs', async ({
  openBusiness,
  server,
}) => {
  const { firmCalendar, productionCalendar } = server.world;
  const date = toDateKey(dayIn(28));
  const visit = { id: 999, title: 'Measure the bar', start_at: `${date}T16:00:00Z` };
  firmCalendar.push({ ...visit, calendar_id: 105 });
  productionCalendar.unshift({ id: 999, title: 'Fit the booths', date });
  const page = await openBusiness('owen@example.com', '/business/production-calendar');
  await page.getByRole('tab', { name: 'Week' }).click();
  const sunday = -new Date().getDay();
  for (const days of [7, 14, 21, 28]) {
    const week = [sunday + days, sunday + days + 6].map((day) => inWords(dayIn(day)));
    await page.getByRole('button', { name: 'Next week' }).click();
    await expect(page.getByRole('heading', { name: week.join(' – ') })).toBeVisible();
  }
  await expect(page.getByRole('button', { name: 'Measure the bar 10:00 AM' })).toBeVisible();
  await page.getByRole('button', { name: 'Fit the booths' }).click();
  await expect(page.getByRole('radio', { name: 'Completed' })).toBeDisabled();
  await expect(page.getByText('Only the event creator or an admin can')).toBeVisible();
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
