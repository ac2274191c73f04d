import { loseAnswers } from './app';
import { expect, test } from './test';

test('an order goes forward, and back with a reason', async ({ openBusiness, server }) => {
  const { orders } = server.world.firmOrders;
  const order = orders[0]!;
  const page = await openBusiness('dana@example.com', '/business/orders');
  const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true });
  const pill = button('Change order status');
  const moveTo = async (status: string) => {
    await pill.click();
    await button(status).click();
  };
  await expect(page.getByRole('tab', { name: /^Materials Received\s+1$/ })).toBeVisible();
  await button(`Open order #${order.id}`).click();

  // The answer to the first step gets lost, and the order itself tells that it was taken.
  await loseAnswers(page, '**/admin/update-order-status');
  await moveTo('Materials Ordered');
  await expect(pill).toHaveText('Materials Ordered');
  await page.unrouteAll();

  await moveTo('Waiting Deposit');
  const reason = page.getByLabel('Reason for moving this order back a stage');
  await reason.fill(' fix ');
  await expect(page.getByText(/at least 5 characters/)).toBeVisible();
  await expect(button('Confirm status change')).toBeDisabled();
  await reason.fill(' The client changed the layout ');
  server.fail('POST', '/admin/update-order-status', 500);
  await button('Confirm status change').click();
  const alert = page.getByRole('alertdialog', { name: 'Could not update status' });
  await alert.getByText('OK').click();
  await button('Confirm status change').click();
  await expect(pill).toHaveText('Waiting Deposit');

  // A colleague has moved it on meanwhile: what looks like a step forward here is one back.
  order.order_status_id = 7;
  await moveTo('Materials Received');
  await expect(page.getByText(/Say why it goes back/)).toBeVisible();
  await reason.fill('The vinyl has a flaw');
  await button('Confirm status change').click();
  await expect(pill).toHaveText('Materials Received');
  expect(server.world.firmLogs.audit.slice(0, 3).map(({ description }) => description)).toEqual([
    `Order #${order.id}: Ready for Delivery → Materials Received (The vinyl has a flaw)`,
    `Order #${order.id}: Materials Ordered → Waiting Deposit (The client changed the layout)`,
    `Order #${order.id}: Design in Progress → Materials Ordered`,
  ]);

  await button('Go back').click();
  await page.getByRole('tab', { name: /^Materials Received\s+2$/ }).click();
  await expect(page.getByText('Orders (2)')).toBeVisible();
  await expect(button(`Open order #${order.id}`)).toBeVisible();
});
