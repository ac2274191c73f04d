/*
 * Tests work orders from creation to deletion, and what the app shows when answers get lost or a
 * colleague is faster. The tests act through the page and compare the result with the server's own
 * list, where a new work order comes first. Most steps need the one before: an assignee must be
 * there to be removed, and a failure must be set before the request that it should hit. Some steps
 * change the server's data directly, so that the page is out of date.
 */
import { arriveAt, button, dialog } from './app';
import { expect, test } from './test';

const dana = 'dana@example.com';

test('a work order is made, taken, given to somebody, given back, finished and deleted', async ({
  openBusiness,
  server,
}) => {
  const page = await openBusiness(dana, '/business/work-orders');
  const before = server.world.workOrders.length;
  // A function, because the first entry is the new work order only after it has been created.
  // Before that it is some other one.
  const made = () => server.world.workOrders[0]!;

  await button(page, 'New work order').click();
  await page.getByRole('textbox', { name: 'Title' }).fill('Mend the corner booth');
  await button(page, 'Create work order').click();
  // Without an order the form is refused. The count of `before + 1` further down also proves that
  // this first attempt stored nothing.
  await expect(page.getByRole('alert')).toContainText('must be linked to an order');
  await button(page, 'Order: Select an order').click();
  await page.getByPlaceholder('Search orders...').fill('1042');
  await button(page, /^#1042/).click();
  await page.getByRole('textbox', { name: 'Estimate price' }).fill('80');
  await page.getByRole('radio', { name: 'Upholstery' }).click();
  await button(page, 'Create work order').click();
  await expect(page.getByText('Mend the corner booth')).toBeVisible();
  expect(server.world.workOrders).toHaveLength(before + 1);
  expect(made()).toMatchObject({ order_id: 1042, estimate_price: 80, status: 'Not Started' });

  await button(page, `Open work order #${made().id}`).click();
  // The address has the work order's `token_view`, although the button was found by its `id`.
  await expect(page).toHaveURL(`/business/work-orders/${made().token_view}`);
  await button(page, 'Accept this work order').click();
  await dialog(page, 'Take this work order?').getByText('Take', { exact: true }).click();
  await expect(page.getByText('dana@example.com')).toBeVisible();

  await button(page, 'Reassign').click();
  await button(page, /^Owen Pratt/).click();
  await expect(page.getByText('owen@example.com')).toBeVisible();
  // 105 is Owen's id on the server, so the change is stored and not just displayed.
  expect(made().person_id).toBe(105);
  await button(page, 'Unassign').click();
  await dialog(page, 'Unassign this work order?').getByText('Unassign', { exact: true }).click();
  await expect(page.getByText('No assignee yet.')).toBeVisible();

  const finish = async () => {
    // The label contains the current status, so the pattern matches only its fixed beginning.
    await button(page, /^Status: /).click();
    await button(page, 'Completed').click();
  };
  // Fails the first attempt only. The dialog has to show the server's own message, and the same
  // steps then succeed.
  server.fail('POST', '/admin/update-status-work-order', 422, { body: { message: 'Not yet.' } });
  await finish();
  await expect(dialog(page, 'Failed to update status')).toContainText('Not yet.');
  await button(page, 'OK').click();
  await finish();
  await expect(button(page, 'Status: Completed')).toBeVisible();

  await button(page, 'Delete').click();
  await dialog(page, 'Delete this work order?').getByText('Delete', { exact: true }).click();
  await expect(page).toHaveURL('/business/work-orders');
  await expect(page.getByText('Mend the corner booth')).toBeHidden();
  // The count is back where it started, so the work order is gone from the server and not just
  // hidden in the list.
  expect(server.world.workOrders).toHaveLength(before);
});

test('a work order of an order is there once, also when answers get lost', async ({
  openBusiness,
  server,
}) => {
  // Set before the page opens, so that the first load of the tab fails and "Retry" gets the real
  // list.
  server.fail('GET', '/admin/orders/1042/work-orders', 500);
  const page = await openBusiness(dana, '/business/orders/1042?tab=workOrders');
  await button(page, 'Retry').click();
  await expect(page.getByText('Frames for order #1042')).toBeVisible();
  const before = server.world.workOrders.length;

  await button(page, 'Add a work order').click();
  const title = page.getByRole('textbox', { name: 'Title' });
  await title.fill('Two more benches');
  // Here the comma separates thousands, and the price is stored as 1200.
  await page.getByRole('textbox', { name: 'Estimate price' }).fill('1,200');
  await button(page, 'Cancel').click();
  // Cancelling keeps what was typed, so the title must be there when the form opens again.
  await button(page, 'Add a work order').click();
  await expect(title).toHaveValue('Two more benches');
  // The work order is stored but the answer is lost. The app has to recognize it and close the
  // form; sending it again would make `before + 2`.
  server.fail('POST', '/admin/work-order', 0, { stored: true });
  await button(page, 'Create').click();
  await expect(title).toBeHidden();
  await expect(page.getByText('Two more benches')).toBeVisible();
  expect(server.world.workOrders).toHaveLength(before + 1);
  const made = server.world.workOrders[0]!;
  // No department was chosen in this form, so it is stored as null.
  expect(made).toMatchObject({ order_id: 1042, estimate_price: 1200, department: null });

  // The server assigns the work order to the user, but its response is lost.
  server.fail('POST', '/admin/take-work-order', 0, { stored: true });
  await arriveAt(page, `/business/work-orders/${made.id}`);
  await button(page, 'Accept this work order').click();
  await dialog(page, 'Take this work order?').getByText('Take', { exact: true }).click();
  // "Reassign" is offered once somebody has the work order, so the app has noticed the assignment,
  // and no error may be shown.
  await expect(button(page, 'Reassign')).toBeVisible();
  await expect(page.getByRole('alert')).toHaveCount(0);
});

test('accepting a work order that a colleague has got meanwhile asks first', async ({
  openBusiness,
  server,
}) => {
  // This is the server's own object. Assigning it below has the same effect as a colleague taking
  // the work order.
  const order = server.world.workOrders.find(({ person_id }) => !person_id)!;
  const page = await openBusiness(dana, `/business/work-orders/${order.id}`);
  const accept = async (answer: string) => {
    await button(page, 'Accept this work order').click();
    // Happens between the two taps: the page still offers the work order as free, and only the
    // server knows about Owen.
    order.person_id = 105;
    await button(page, 'Take').click();
    await expect(dialog(page, 'Already assigned')).toContainText('Owen Pratt');
    await button(page, answer).click();
  };
  // After cancelling, Owen keeps the work order and the page catches up to show him.
  await accept('Cancel');
  await expect(page.getByText('owen@example.com')).toBeVisible();
  expect(order.person_id).toBe(105);

  // Frees the work order, because "Accept this work order" has to be offered again for the second
  // round.
  await button(page, 'Unassign').click();
  await dialog(page, 'Unassign this work order?').getByText('Unassign', { exact: true }).click();
  await accept('Take it anyway');
  await expect(page.getByText(dana)).toBeVisible();
});
