import { dragByMouse, tileOf, tiles } from './menu-tiles';
import { expect, test } from './test';

const money = (amount: number) => `$${Math.round(amount).toLocaleString('en-US')}`;

test('staff see the figures of the month, order the menu, and a notification leads where it points', async ({
  openAs,
  server,
}) => {
  const today = new Date();
  const lastMonth = new Date(today.getFullYear(), today.getMonth() - 1, 15);
  const collected = server.world.firmSales.receipts
    .filter(({ day }) => day.startsWith(lastMonth.toISOString().slice(0, 7)))
    .reduce((sum, { amount }) => sum + amount, 0);

  const page = await openAs('dana@example.com', '/negocio/4');
  const revenue = page.getByRole('button', { name: 'Revenue collected' });
  await expect(page.getByRole('button', { name: 'Next month' })).toBeDisabled();
  await page.getByRole('button', { name: 'Previous month' }).click();
  await expect(revenue).toContainText(money(collected));
  await revenue.click();
  await expect(page.getByText(/^\d+ receipts$/)).toBeVisible();
  await expect(page.getByText(money(collected)).last()).toBeVisible();
  await page.getByRole('button', { name: 'Go back' }).click();

  await dragByMouse(page, 'Orders', 'Opportunities');
  await expect.poll(async () => (await tiles(page))[0]).toBe('Orders');

  await expect(page.getByText('7', { exact: true })).toBeVisible();
  await page.getByRole('button', { name: 'Notifications' }).click();
  await page.getByRole('tab', { name: 'Unread' }).click();
  const notification = page.getByRole('button', { name: /Order #1042/ });
  await notification.click();
  await expect(page).toHaveURL(/\/business\/orders/);
  await page.getByRole('button', { name: 'Go back' }).click();
  await expect(notification).toBeHidden();
  await page.getByRole('button', { name: 'Go back' }).click();
  await expect(page.getByText('6', { exact: true })).toBeVisible();
  expect((await tiles(page))[0]).toBe('Orders');
  await expect(revenue).toContainText(money(collected));
});

test('what is done to notifications shows at once, and comes back where it failed', async ({
  openBusiness,
  server,
}) => {
  const page = await openBusiness('dana@example.com', '/business/notifications');
  const rows = page.getByRole('button', { name: 'Delete' });
  await expect(rows).toHaveCount(23);

  server.fail('DELETE', '/admin/notifications/4000', 500, { times: 2 });
  await rows.first().click();
  await page.getByRole('alertdialog').getByRole('button', { name: 'Delete' }).click();
  await expect(page.getByText('Could not delete the notification.')).toBeVisible();
  await page.getByRole('button', { name: 'OK', exact: true }).click();
  await expect(rows).toHaveCount(23);
  await rows.first().click();
  await page.getByRole('alertdialog').getByRole('button', { name: 'Delete' }).click();
  await expect(rows).toHaveCount(22);

  await page.getByRole('button', { name: 'Mark all' }).click();
  await page.getByRole('tab', { name: 'Unread' }).click();
  await expect(page.getByText('No notifications')).toBeVisible();
});

test('without figures the menu still works', async ({ openAs, server }) => {
  server.fail('GET', '/admin/dashboard', 403);
  const page = await openAs('dana@example.com', '/negocio/4');
  await expect(page.getByText(/Tu rol no tiene acceso/)).toBeVisible();
  await expect(tileOf(page, 'Orders')).toBeVisible();
  await page.getByRole('button', { name: 'Reintentar' }).click();
  await expect(page.getByText('Revenue collected')).toBeVisible();
});
