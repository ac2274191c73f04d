import { arriveAt } from './app';
import { expect, test } from './test';

test('estimates and invoices are looked through, page by page', async ({
  openBusiness,
  server,
}) => {
  // Both queued failures have to be used up before the estimates can show, while the test clicks
  // Retry just once.
  server.fail('GET', '/admin/estimates', 500, { times: 2 });
  const page = await openBusiness('dana@example.com', '/business/sales');
  // Exact names matter for numbered rows: without them, "#1" would also match "#12".
  const button = (name: string) => page.getByRole('button', { name, exact: true });
  await expect(page.getByText('Could not load data.')).toBeVisible();
  await expect(button('New estimate')).toBeVisible();
  await button('Retry').click();
  const newest = button(`Open estimate #${server.world.estimates[0]!.id}`);
  await expect(newest).toBeVisible();

  const [paid, unpaid] = server.world.invoices;
  await page.getByRole('tab', { name: 'Invoices' }).click();
  await expect(button(`Open invoice #${paid!.id}`)).toContainText('100%');
  // The wheel acts on whatever is under the mouse, so the pointer has to rest on the list before
  // scrolling.
  await button(`Open invoice #${unpaid!.id}`).hover();
  // These are the 50th and 61st invoices. Each pass scrolls on until the row is in the document;
  // it needn't be in view, as a long scroll may carry it past.
  for (const { id } of [server.world.invoices[49]!, server.world.invoices[60]!]) {
    await expect(async () => {
      await page.mouse.wheel(0, 3000);
      await expect(button(`Open invoice #${id}`)).toBeAttached({ timeout: 200 });
    }).toPass();
  }

  // The estimates that were loaded before stay visible during the refetch.
  const release = server.hold('/admin/estimates');
  await page.getByRole('tab', { name: 'Estimates' }).click();
  await expect(newest).toBeVisible();
  release();
});

test('the ledger is searched, and narrowed to what has arrived', async ({
  openBusiness,
  server,
}) => {
  Object.assign(server.world.transactions[120]!, { name: 'An old bill', status: 'Inactive' });
  const page = await openBusiness('dana@example.com', '/business/transactions');
  const chip = (name: string) => page.getByRole('tab', { name, exact: true });
  await expect(page.getByText(/Deposit for order #1042/)).toBeVisible();
  await chip('Expense').click();
  await expect(page.getByText(/Deposit for order/)).toBeHidden();
  await chip('Partial').click();
  await expect(page.getByText(/Plywood and frames for order/).first()).toBeVisible();
  await expect(page.getByText(/Foam for order/)).toBeHidden();
  // Type and payment go back to "all" first, so that only the status decides whether the old bill
  // shows.
  await chip('All types').click();
  await chip('All payments').click();

  // Matching rows can be on a later page, and a short list can't be scrolled to load that.
  await chip('Inactive').click();
  await expect(async () => {
    await page.getByRole('button', { name: 'Search older transactions' }).click();
    await expect(page.getByText('An old bill')).toBeVisible({ timeout: 1000 });
  }).toPass();
  await chip('All status').click();

  const search = page.getByLabel('Search transactions…');
  await search.fill('#1042');
  await expect(page.getByText(/order #1041/)).toBeHidden();
  await expect(page.getByText('+$7,400.00')).toBeVisible();
  await search.fill('');
  await expect(page.getByText(/order #1034/).first()).toBeVisible();
  const asked = server.requests.filter(({ path }) => path === '/admin/transactions');
  // Comparing sets ignores repeats. Clearing the field has to drop the parameter altogether, as an
  // empty string would be a third value here.
  expect(new Set(asked.map(({ query }) => query.search))).toEqual(new Set([undefined, '#1042']));
});

test('a payment on an order is taken down once, and counts everywhere', async ({
  openBusiness,
  server,
}) => {
  const invoice = server.world.invoices.find(({ order_id }) => order_id === 1041)!;
  const page = await openBusiness('dana@example.com', '/business/orders/1041?tab=payments');
  const button = (name: string) => page.getByRole('button', { name, exact: true });
  await button('Register a payment').click();
  await page.getByLabel('Payment amount').fill('4,000.50');
  await page.getByRole('radio', { name: 'Bank Transfer' }).click();
  // The server keeps this payment although the app gets no proper answer, which is why the app has
  // to ask whether it is already there.
  server.fail('POST', /process-partial-payment$/, 0, { stored: true });
  await button('Record payment').last().click();
  await button('Yes, this is it').click();
  await expect(page.getByRole('alertdialog', { name: 'Payment recorded' })).toBeVisible();
  await button('OK').click();
  await expect(page.getByText('$4,000.50')).toBeVisible();
  await expect(page.getByText('$794.50').first()).toBeVisible();
  // The newest receipt comes first. A payment sent again after the question would show up here as
  // a second 4000.5.
  expect(invoice.receipts.map(({ total }) => total)).toEqual([4000.5, 4795]);

  await button('Pay').click();
  // Here the comma is the decimal mark, while in "4,000.50" it groups thousands. The three
  // payments make 4,795 + 4,000.50 + 794.50 = 9,590, after which nothing is left to pay.
  await page.getByLabel('Payment amount').fill('794,50');
  await button('Record payment').last().click();
  await expect(page.getByRole('alertdialog', { name: 'Payment recorded' })).toBeVisible();
  await button('OK').click();
  await expect(page.getByText('QuickBooks · Completed')).toBeVisible();
  await expect(button('Pay')).toBeHidden();

  await arriveAt(page, '/business/transactions');
  await expect(page.getByText('+$4,000.50')).toBeVisible();
});
