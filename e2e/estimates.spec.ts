import type { Page } from '@playwright/test';

import { loseAnswers } from './app';
import { expect, test } from './test';

const dana = 'dana@example.com';

const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: typeof name === 'string' });
const figure = (page: Page, amount: string) => page.getByText(amount, { exact: true });

test('an estimate is put together, sent, approved and made an order, and comes to the same everywhere', async ({
  openBusiness,
  server,
}) => {
  const { estimates, firmOrders } = server.world;
  const page = await openBusiness(dana, '/business/estimates');
  await button(page, 'New estimate').click();
  await button(page, /^Lumen Diner/).click();
  await expect(button(page, /^Imani Tran/)).toBeVisible();

  await button(page, 'Add item').click();
  const lines = [
    ['Corner booth', 'Corvane | Custom', '920.50', '4'],
    ['Single booth', 'Corvane | Ready', '685', '2'],
    ['Freight', 'Delivery', '250', '1'],
    ['Spring discount', 'Discount', '-100', '1'],
  ] as const;
  const name = page.getByLabel('Name', { exact: true });
  for (const [product, category, price, quantity] of lines) {
    await expect(name).toHaveValue('');
    await name.fill(product);
    await button(page, /^Category/).click();
    await button(page, category).click();
    await page.getByLabel('Price').fill(price);
    await page.getByLabel('Qty').fill(quantity);
    await button(page, product === 'Spring discount' ? 'Save' : 'Save & add').click();
  }
  await expect(figure(page, '$5,202.00')).toHaveCount(2);
  await page.getByRole('switch', { name: 'Apply sales taxes' }).click();
  await expect(page.getByText('Sales tax · IL 6.25%')).toBeVisible();
  await expect(figure(page, '$309.50')).toBeVisible();
  await expect(figure(page, '$5,511.50')).toBeVisible();

  // The answer gets lost: the estimate is found, and not made a second time.
  const before = estimates.length;
  await loseAnswers(page, '**/admin/estimates');
  await button(page, 'Create estimate').click();
  await expect(button(page, 'Send to client')).toBeVisible();
  expect(estimates).toHaveLength(before + 1);
  const made = estimates[0]!;
  expect(made.total).toBe(5511.5);
  await expect(page).toHaveURL(`/business/estimates/${made.id}`);

  await button(page, 'Send to client').click();
  await button(page, 'Send estimate').click();
  await expect(page.getByText('Estimate sent to 1 recipient(s)')).toBeVisible();
  await button(page, 'Go back').click();
  await button(page, /^LD Lumen Diner.*\$5,512 ?Sent/).click();
  await button(page, 'Mark approved').click();

  // Until the estimate was read again, nothing can be done twice.
  await expect(button(page, 'Create order')).toBeEnabled();
  const answer = server.hold(`/admin/estimates/${made.id}`);
  await button(page, 'Create order').click();
  await expect(page.getByText('Order created')).toBeVisible();
  await expect(button(page, 'Create order')).toBeDisabled();
  answer();
  await expect(button(page, 'Create order')).toBeHidden();
  expect(firmOrders.orders[0]).toMatchObject({ id: made.order_id, total: 5511.5 });
});

test('an estimate is edited with its own lines, whatever was left in the cart', async ({
  openBusiness,
  server,
}) => {
  const estimate = server.world.estimates.find(({ id }) => id === 3158)!;
  const { lines, total } = estimate;
  server.world.itemCart.lines.push({
    ...{ id: 1, owner: '14 in 4', product_id: 1 },
    ...{ price: 5, quantity: 1 },
  });
  const page = await openBusiness(dana, '/business/estimates');
  await button(page, /Harbor & Pine Grill.*18,165/).click();
  await button(page, 'More actions').click();
  await button(page, 'Edit').click();
  await page.getByLabel('Description').fill('Two of them for the corner.');
  await button(page, 'Update estimate').click();

  await expect(page.getByText('Version 3')).toBeVisible();
  expect(estimate).toMatchObject({ total, description: 'Two of them for the corner.' });
  expect(estimate.lines.map(({ product_id }) => product_id)).toEqual([lines[0]!.product_id]);
  await button(page, 'Go back').click();
  await expect(page.getByText(/^Estimates \(/)).toBeVisible();
});
