/*
 * Follows the money of an estimate through order, invoice and payments, then checks how the
 * estimate editor treats its edits. The first test is one long chain in which the ids and totals
 * of each document lead to the next, and it compares the screens with the server's records along
 * the way. The later tests all work on estimate 3158 and leave its editor in different ways: by
 * going back, during a save, or when the session ends. Answers are held where a test has to act
 * while a save is on its way.
 */
import type { Page } from '@playwright/test';

import {
  arriveAt,
  button,
  dialog,
  enterBusiness,
  passingWords,
  signInByHand,
  tapTwice,
} from './app';
import { expect, test } from './test';
import { worthOf } from '../server/books/firm-invoices';
import type { StandIn } from '../server/stand-in';

const dana = 'dana@example.com';

/**
 * The whole text has to match, so an amount isn't found inside a longer sentence or a larger
 * figure.
 */
const figure = (page: Page, amount: string) => page.getByText(amount, { exact: true });

/**
 * Prices and quantities are strings because they are typed into the fields as they stand,
 * including a minus sign for a discount.
 */
type Line = readonly [product: string, category: string, price: string, quantity: string];

/** Adds items to the cart, one after the other. */
async function addLines(page: Page, lines: readonly Line[]) {
  await button(page, 'Add item').click();
  const name = page.getByLabel('Name', { exact: true });
  for (const line of lines) {
    const [product, category, price, quantity] = line;
    // After "Save & add" the same form is used for the next item. Waiting for the empty name keeps
    // the next entry from being typed before the form has been cleared.
    await expect(name).toHaveValue('');
    await name.fill(product);
    await button(page, /^Category/).click();
    await button(page, category).click();
    await page.getByLabel('Price').fill(price);
    await page.getByLabel('Qty').fill(quantity);
    // The last line is recognized by identity and closes the form with "Save". A list of one line
    // therefore never taps "Save & add".
    await button(page, line === lines.at(-1) ? 'Save' : 'Save & add').click();
  }
}

test('an estimate becomes an order, an invoice and two payments, and comes to the same everywhere', async ({
  openBusiness,
  server,
}) => {
  // Triples the time limit, as this one test passes through many screens.
  test.slow();
  const { estimates, firmOrders, firmSales, invoices } = server.world;
  // Remove all other sales, so that the dashboard only counts this one.
  firmSales.offers.length = firmSales.receipts.length = 0;
  const page = await openBusiness(dana, '/business/estimates');
  await button(page, 'New estimate').click();
  await button(page, /^Lumen Diner/).click();
  await expect(button(page, /^Imani Tran/)).toBeVisible();

  // 4 × 920.50 + 2 × 685 + 250 − 100 = 5,202.00. Until taxes are applied the sum appears twice on
  // the screen.
  await addLines(page, [
    ['Corner booth', 'Corvane | Custom', '920.50', '4'],
    ['Single booth', 'Corvane | Ready', '685', '2'],
    ['Freight', 'Delivery', '250', '1'],
    ['Spring discount', 'Discount', '-100', '1'],
  ]);
  await expect(figure(page, '$5,202.00')).toHaveCount(2);
  // The delivery is not taxed, but the discount lowers the taxed amount: 5,202 − 250 = 4,952, and
  // 6.25% of that is 309.50. Together with the 5,202 this gives 5,511.50.
  await page.getByRole('switch', { name: 'Apply sales taxes' }).click();
  await expect(page.getByText('Sales tax · IL 6.25%')).toBeVisible();
  await expect(figure(page, '$309.50')).toBeVisible();
  await expect(figure(page, '$5,511.50')).toBeVisible();

  // The server stores the estimate, but responds with an error. The app finds the estimate and
  // doesn't create a second one.
  const before = estimates.length;
  server.fail('POST', '/admin/estimates', 500, { stored: true });
  await button(page, 'Create estimate').click();
  await expect(button(page, 'Send to client')).toBeVisible();
  expect(estimates).toHaveLength(before + 1);
  // New estimates come first in the server's list. `made` is the server's own record, so
  // `order_id` can be read from it later, once the order exists.
  const made = estimates[0]!;
  expect(made.total).toBe(5511.5);
  await expect(page).toHaveURL(`/business/estimates/${made.id}`);

  await button(page, 'Send to client').click();
  // The wait for the message starts before the tap, because the message passes and could be gone
  // by the time a later check looks for it.
  const mailed = passingWords(page, 'Estimate sent to 1 recipient(s)');
  await button(page, 'Send estimate').click();
  await mailed;
  await button(page, 'Go back').click();
  // The list shows whole dollars, so 5,511.50 appears as $5,512 here and in the lists and the
  // dashboard further down.
  await button(page, /^LD Lumen Diner.*\$5,512 ?Sent/).click();
  await button(page, 'Mark approved').click();

  // A double tap creates only one order.
  const ordersBefore = firmOrders.orders.length;
  const created = passingWords(page, 'Order created');
  await tapTwice(page, 'Create order');
  await created;
  await expect(button(page, 'Create order')).toBeHidden();
  expect(firmOrders.orders).toHaveLength(ordersBefore + 1);
  expect(firmOrders.orders[0]).toMatchObject({ id: made.order_id, total: 5511.5 });

  // An order can only be paid once it has an invoice. The app says so, and leads to the form for
  // one.
  const order = `/business/orders/${made.order_id}`;
  await arriveAt(page, order);
  await page.getByRole('tab', { name: 'Payments' }).click();
  await button(page, 'Register a payment').click();
  await expect(page.getByText(/^Create an invoice for this order/)).toBeVisible();
  await button(page, 'Create invoice').click();
  await expect(button(page, /^Imani Tran/)).toBeVisible();
  // The linked order can be removed, and selected again.
  await button(page, `Clear #${made.order_id}`).click();
  await button(page, /^Order/).click();
  await button(page, new RegExp(`^#${made.order_id}`)).click();
  // The invoice has lines of its own that come to the same total as the order: 3 × 1,733.90 =
  // 5,201.70, and 309.80 more makes 5,511.50.
  await addLines(page, [
    ['Booths as agreed', 'Corvane | Custom', '1733.9', '3'],
    ['Freight and taxes', 'Delivery', '309.8', '1'],
  ]);
  await expect(figure(page, '$5,511.50')).toBeVisible();
  await button(page, 'Send invoice').click();
  await expect(button(page, 'Send to client')).toBeVisible();
  const invoice = invoices[0]!;
  await expect(page).toHaveURL(`/business/invoices/${invoice.id}`);
  expect(invoice).toMatchObject({ order_id: made.order_id, total: 5511.5 });
  const sent = passingWords(page, 'Invoice sent');
  await button(page, 'Send to client').click();
  await button(page, 'Send invoice').click();
  await sent;

  await button(page, 'Record payment').click();
  await page.getByLabel('Amount').fill('2000.25');
  // The button that opens the form and the one that submits it have the same name. The later one
  // in the page belongs to the form.
  await button(page, 'Record payment').last().click();
  // 2,000.25 of 5,511.50 is 36.3%, shown as 36%. The next form then proposes what is left,
  // 5,511.50 − 2,000.25 = 3,511.25.
  await expect(page.getByText('36%')).toBeVisible();
  await button(page, 'Record payment').click();
  await expect(page.getByLabel('Amount')).toHaveValue('3511.25');
  await button(page, 'Record payment').last().click();
  await expect(page.getByText('100%')).toBeVisible();
  await expect(button(page, 'Record payment')).toHaveCount(0);
  expect(worthOf(invoice)).toMatchObject({ total_paid: 5511.5, remaining_balance: 0 });

  await arriveAt(page, '/business/invoices');
  // `[^]*` also matches line breaks, which a dot would not, so the number, amount and status may
  // stand on separate lines.
  await expect(button(page, new RegExp(`I-${invoice.id}[^]*\\$5,512[^]*Paid`))).toBeVisible();
  await arriveAt(page, order);
  await page.getByRole('tab', { name: 'Payments' }).click();
  await expect(
    page.getByText(/^Order totals\s*Total\s*\$5,511\.50\s*Paid\s*\$5,511\.50/),
  ).toBeVisible();
  await arriveAt(page, '/business/dashboard');
  // The amount is shown twice: as revenue, and as the value of closed opportunities.
  await expect(figure(page, '$5,512')).toHaveCount(2);
});

test('an estimate is edited with its own lines, also when it is left on its way', async ({
  openBusiness,
  server,
}) => {
  const estimate = server.world.estimates.find(({ id }) => id === 3158)!;
  // Kept from before the edit, to compare with what the server has afterwards.
  const { lines, total } = estimate;
  // An unrelated line waits in the item cart. The editor must work with the estimate's own line
  // and not mix this one in, which the check of the product ids below would reveal.
  server.world.itemCart.lines.push({
    ...{ id: 1, owner: '14 in 4', product_id: 1 },
    ...{ price: 5, quantity: 1 },
  });
  const page = await openBusiness(dana, '/business/estimates');
  await button(page, /Harbor & Pine Grill.*18,165/).click();
  const edit = async () => {
    await button(page, 'More actions').click();
    await button(page, 'Edit').click();
  };
  await edit();
  await page.getByLabel('Description').fill('Two of them for the corner.');
  const answer = server.hold('/admin/estimates/3158');
  await button(page, 'Update estimate').click();
  await expect(button(page, 'Saving…')).toBeVisible();
  // The editor is left and reopened during the save. It has to show that same save as still
  // running instead of offering a second one.
  await button(page, 'Go back').click();
  await edit();
  await expect(button(page, 'Saving…')).toBeVisible();
  answer();

  await expect(page.getByText('Version 3')).toBeVisible();
  expect(estimate).toMatchObject({ total, description: 'Two of them for the corner.' });
  expect(estimate.lines.map(({ product_id }) => product_id)).toEqual([lines[0]!.product_id]);
  // A single step back leads from the estimate to the list, so neither visit to the editor may
  // remain in between.
  await button(page, 'Go back').click();
  await expect(page.getByText(/^Estimates \(/)).toBeVisible();
});

const STORED = '/business/estimates/3158';

async function openEditor(page: Page) {
  await button(page, 'More actions').click();
  await button(page, 'Edit').click();
  // The delete buttons belong to the lines, so one of them shows that the estimate's contents are
  // there. Without this wait the description could be read or filled too early.
  await expect(button(page, /^Delete /).first()).toBeVisible();
}

/** Ways to leave the editor, and whether its edits are there when it is opened again. */
const WAYS_OUT: [string, boolean, (page: Page, server: StandIn) => Promise<void>][] = [
  ['by Back', false, (page) => button(page, 'Go back').click()],
  [
    'during a save that fails',
    true,
    async (page, server) => {
      server.fail('PUT', '/admin/estimates/3158', 422);
      // Hold and failure apply to the same save: it waits first and is refused once `answer` is
      // called. Reads are not held.
      const answer = server.hold('/admin/estimates/3158', { method: 'PUT' });
      await button(page, 'Update estimate').click();
      await button(page, 'Go back').click();
      // The answer is released after the editor has gone, so the failure has to be reported from
      // outside it.
      await expect(button(page, 'Saving…')).toBeHidden();
      answer();
      await expect(dialog(page, 'Not saved')).toContainText('is still there');
      await button(page, 'OK').click();
    },
  ],
  [
    'because the session ended',
    true,
    async (page, server) => {
      server.fail('PUT', '/admin/estimates/3158', 401);
      await button(page, 'Update estimate').click();
      // The refused save leads to the sign-in screen. The message about it appears after signing
      // in, and must be closed before the business can be entered again.
      await signInByHand(page, dana);
      await dialog(page, 'Not saved').getByText('OK').click();
      await enterBusiness(page, 4);
      await arriveAt(page, STORED);
    },
  ],
];

for (const [how, isKept, leave] of WAYS_OUT) {
  test(`an editor that is left ${how} reopens with ${isKept ? 'its edits' : 'what is stored'}`, async ({
    openBusiness,
    server,
  }) => {
    const estimate = server.world.estimates.find(({ id }) => id === 3158)!;
    const page = await openBusiness(dana, STORED);
    await openEditor(page);
    const description = page.getByLabel('Description');
    const stored = await description.inputValue();
    await description.fill('With a stool.');
    await addLines(page, [['Stool', 'Delivery', '100', '1']]);
    await expect(button(page, 'Delete Stool')).toBeVisible();
    await leave(page, server);

    await openEditor(page);
    await expect(description).toHaveValue(isKept ? 'With a stool.' : stored);
    // The stored estimate has one line, and the added stool makes two if the edits were kept.
    await expect(button(page, /^Delete /)).toHaveCount(isKept ? 2 : 1);
    await button(page, 'Update estimate').click();
    // The estimate reaches version 3 in every case, so a refused save before this one must not
    // have counted as a version.
    await expect(page.getByText('Version 3')).toBeVisible();
    expect(estimate.lines).toHaveLength(isKept ? 2 : 1);
  });
}
