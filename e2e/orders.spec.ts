/*
 * Moves orders through their statuses, forward at once and back only with a reason, and checks
 * what the server and its audit log keep of it. The first test concentrates on lost, failed and
 * outdated status changes. The second takes one order through work orders, chat and delivery until
 * it is completed, and then looks it up in the calendar. Both share the locators that toolsOf
 * builds for a page.
 */
import type { Page } from '@playwright/test';

import { arriveAt, choosePhoto } from './app';
import { expect, test } from './test';

/**
 * Locators are resolved anew at each use, so these can be made before an order is open and still
 * work after a change of page. moveTo only picks the status. For a step back, the caller still has
 * to fill in the reason and confirm.
 */
function toolsOf(page: Page) {
  const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true });
  const pill = button('Change order status');
  const moveTo = async (status: string) => {
    await pill.click();
    await button(status).click();
  };
  const reason = page.getByLabel('Reason for moving this order back a stage');
  return { button, pill, moveTo, reason };
}

test('an order goes forward, and back with a reason', async ({ openBusiness, server }) => {
  const { orders } = server.world.firmOrders;
  const order = orders[0]!;
  const page = await openBusiness('dana@example.com', '/business/orders');
  const { button, pill, moveTo, reason } = toolsOf(page);
  // The number in the tab counts the orders with that status. It is 1 here and 2 at the end, once
  // this order has joined them.
  await expect(page.getByRole('tab', { name: /^Materials Received\s+1$/ })).toBeVisible();
  await button(`Open order #${order.id}`).click();

  // The response to the first status change is lost. The app sees in the order that the change was
  // stored.
  server.fail('POST', '/admin/update-order-status', 0, { stored: true });
  await moveTo('Materials Ordered');
  await expect(pill).toHaveText('Materials Ordered');

  await moveTo('Waiting Deposit');
  // With its spaces this reason is five characters long, but only three without them. It is
  // refused, so the length is counted after trimming.
  await reason.fill(' fix ');
  await expect(page.getByText(/at least 5 characters/)).toBeVisible();
  await expect(button('Confirm status change')).toBeDisabled();
  await reason.fill(' The client changed the layout ');
  // After this failure the change is confirmed again without typing, so the reason has to survive
  // the error.
  server.fail('POST', '/admin/update-order-status', 500);
  await button('Confirm status change').click();
  const alert = page.getByRole('alertdialog', { name: 'Could not update status' });
  await alert.getByText('OK').click();
  await button('Confirm status change').click();
  await expect(pill).toHaveText('Waiting Deposit');

  // A colleague moves the order forward while the user is choosing a status. The chosen status
  // looks like a step forward, but by now it is a step back.
  await pill.click();
  await expect(button('Materials Received')).toBeVisible();
  // The list of statuses is already open, so the page still takes the order to be at Waiting
  // Deposit. Status 7 is Ready for Delivery, as the first log entry below shows.
  order.order_status_id = 7;
  await button('Materials Received').click();
  await expect(page.getByText(/Say why it goes back/)).toBeVisible();
  await reason.fill('The vinyl has a flaw');
  await button('Confirm status change').click();
  await expect(pill).toHaveText('Materials Received');
  // The newest entry comes first. The change whose response was lost is logged once, the failed
  // one left no entry, and the reason is stored without its outer spaces.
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

test('an order goes through the shop to its customer, and the calendar follows', async ({
  openBusiness,
  server,
}) => {
  const { firmOrders, firmLogs, tasks, workOrders } = server.world;
  const order = firmOrders.orders[0]!;
  const page = await openBusiness('dana@example.com', `/business/orders/${order.id}`);
  const { button, pill, moveTo, reason } = toolsOf(page);
  const tab = (name: string) => page.getByRole('tab', { name, exact: true });
  await moveTo('Manufacturing In Progress');
  await expect(pill).toHaveText('Manufacturing In Progress');

  await tab('Work Orders').click();
  for (const title of ['Cut the vinyl', 'Sew the covers']) {
    await button('Add a work order').click();
    await page.getByRole('textbox', { name: 'Title' }).fill(title);
    await button('Create').click();
    await expect(page.getByText(title)).toBeVisible();
  }

  await tab('Team').click();
  await button('Attach').click();
  await choosePhoto(page, () => button('Photos & videos').click());
  await expect(button('velmora-logo.png')).toBeInViewport();
  await page.getByLabel('Type a message…').fill('This roll has a flaw.');
  await button('Send').click();
  // The text stays in the field until the server has stored the message.
  await expect(page.getByLabel('Type a message…')).toHaveValue('');
  await expect(page.getByText('This roll has a flaw.')).toBeInViewport();
  await moveTo('Materials Ordered');
  await reason.fill('The vinyl has a flaw');
  // A double tap changes the status only once, with one entry in the audit log.
  await button('Confirm status change').evaluate((confirm: HTMLElement) => {
    confirm.click();
    confirm.click();
  });
  await expect(pill).toHaveText('Materials Ordered');
  expect(firmLogs.audit.filter(({ description }) => /flaw/.test(description!))).toHaveLength(1);
  await moveTo('Manufacturing In Progress');

  // New work orders are put at the front of the server's list, so the first two are the ones
  // created above.
  const made = workOrders.slice(0, 2);
  for (const { id } of made) {
    await arriveAt(page, `/business/work-orders/${id}`);
    await button('Status: Not Started').click();
    await button('Completed').click();
    await expect(button('Status: Completed')).toBeVisible();
  }
  const late = tasks.find(({ name }) => name === 'Plan the delivery to Paper Crane Hotel')!;
  // The task is completed on the server but the answer is lost. The app must notice this and show
  // no alert, as checked below.
  server.fail('PUT', /complete$/, 0, { stored: true });
  await arriveAt(page, `/business/tasks/${late.id}`);
  await button('Mark task as complete').click();
  await page.getByRole('alertdialog').getByText('Complete', { exact: true }).click();
  await expect(button('Mark task as complete')).toBeHidden();
  await expect(page.getByRole('alert')).toHaveCount(0);
  // The three objects come from the server's own data, so this tests what was stored and not only
  // what the page shows.
  expect([...made, late].map(({ status }) => status)).toEqual(Array(3).fill('Completed'));

  await arriveAt(page, `/business/orders/${order.id}`);
  await moveTo('Completed');
  await expect(pill).toHaveText('Completed');
  await arriveAt(page, '/business/production-calendar');
  await tab('Today').click();
  await button('Deliver to Prairie Star Steakhouse 13:00:00').click();
  // The delivery was never edited in the calendar. It shows as completed because the order is.
  await expect(page.getByRole('radio', { name: 'Completed' })).toBeChecked();
  await page.getByText(`#${order.id}`).last().click();
  await expect(pill.last()).toHaveText('Completed');
});
