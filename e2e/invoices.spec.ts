/*
 * Checks that payments and invoices are recorded as often as intended and reach the right people,
 * although answers get lost, data changes behind the open page or the user leaves midway.
 * `server.fail` and `server.hold` are set up before the tap whose request they affect. Each test
 * then compares the page with the records or requests that the server holds. `pay` covers the
 * steps of the payment form on an invoice's page.
 */
import type { Page } from '@playwright/test';

import { arriveAt, button, dialog, passingWords } from './app';
import { expect, test } from './test';
import type { StandIn } from '../server/stand-in';

const dana = 'dana@example.com';
const PAYMENTS = '/admin/invoice/process-partial-payment';

/**
 * Returns the live record, so its `receipts` grow as the server stores payments. The `!` only
 * silences the type checker: an unknown id gives undefined, which fails at the first property
 * access.
 */
const invoice = ({ world }: StandIn, id: number) => world.invoices.find((one) => one.id === id)!;

/** Opens the payment form and records a payment. */
async function pay(page: Page, amount: string, method: string) {
  await button(page, 'Record payment').click();
  await page.getByLabel('Amount').fill(amount);
  await page.getByRole('radio', { name: method }).click();
  // The button that opens the form and the one that submits it have the same label. With the form
  // open, `last()` picks the one that comes later in the document.
  await button(page, 'Record payment').last().click();
}

test('a payment is there as often as it is meant, also when answers get lost', async ({
  openBusiness,
  server,
}) => {
  // Half of the invoice was paid last week, with the same amount and method as the new payment.
  const half = invoice(server, 5176);
  // If the app looked only for a receipt with this amount and method, it would find the old one
  // and take the failed payment for stored.
  const { total, payment_method } = half.receipts[0]!;
  const page = await openBusiness(dana, '/business/invoices/5176');
  // Status 0 means that the app gets no answer. Without `stored` nothing is recorded either, so
  // there is still 1 receipt after the error and 2 after the next try.
  server.fail('POST', PAYMENTS, 0);
  await pay(page, String(total), payment_method!);
  const failed = dialog(page, 'Could not record payment');
  await expect(failed).toContainText('The server gave no answer');
  await button(page, 'OK').click();
  expect(half.receipts).toHaveLength(1);
  await button(page, 'Record payment').last().click();
  await expect(page.getByText('100%')).toBeVisible();
  expect(half.receipts).toHaveLength(2);

  // The server stores the payment, but the response is lost. The app has to ask, since the payment
  // that it finds could be a colleague's.
  const other = invoice(server, 5169);
  await arriveAt(page, '/business/invoices/5169');
  server.fail('POST', PAYMENTS, 0, { stored: true });
  const question = dialog(page, 'Is it saved already?');
  // The wait for the message starts before the payment and is awaited after the question is
  // answered. A message that shows only briefly could otherwise be missed.
  const recorded = passingWords(page, 'Payment recorded');
  await pay(page, '100', 'Cash');
  await expect(question).toContainText('$100.00 · Cash');
  await question.getByText('Yes, this is it').click();
  await recorded;
  await expect(page.getByText('$4,010.00').first()).toBeVisible();
  expect(other.receipts).toHaveLength(2);

  // The response is lost again, and now the app can't check whether the payment was stored.
  server.fail('POST', PAYMENTS, 0, { stored: true });
  // Reading the invoice fails too, so the app can't find the payment and reports an error,
  // although the server already has a third receipt.
  server.fail('GET', '/admin/get-invoice/5169', 500, { times: 3 });
  await pay(page, '100', 'Cash');
  await expect(failed).toContainText('The server gave no answer');
  await button(page, 'OK').click();
  expect(other.receipts).toHaveLength(3);
  await button(page, 'Record payment').last().click();
  // The repeated try finds the stored payment and asks. "No" records one more on purpose, which
  // makes four receipts.
  await question.getByText('No, save another').click();
  await expect(page.getByText('$4,410.00').first()).toBeVisible();
  // The newest receipt comes first. Three payments of 100 and the earlier 4110 add up to the
  // $4,410.00 on the page.
  expect(other.receipts.map((receipt) => receipt.total)).toEqual([100, 100, 100, 4110]);
});

test('receipts go to the address that a colleague has corrected meanwhile', async ({
  openBusiness,
  server,
}) => {
  const { id, person_id } = server.world.invoices.find(({ order_id }) => order_id === 1041)!;
  const client = server.world.contacts.find((one) => one.id === person_id)!;
  // Filters the requests anew at each call, so index 0 is the first payment that was sent and
  // index 1 the second.
  const sent = () => server.requests.filter(({ path }) => path.endsWith(PAYMENTS));

  // The payment form of an order lists the receipt's recipients, and the user adds one.
  const page = await openBusiness(dana, '/business/orders/1041?tab=payments');
  await button(page, 'Register a payment').click();
  await page.getByLabel('Payment amount').fill('100');
  await page.getByLabel('Add another email').fill('cc@example.com');
  await button(page, '+ Add').click();
  // The form has already listed the old address when the server's record changes, so the next tap
  // works with outdated recipients.
  client.email = 'new@example.com';
  await button(page, 'Record payment').last().click();
  await dialog(page, 'Payment failed').getByText('OK', { exact: true }).click();
  // The form now shows the corrected address, ticked, before the user confirms again.
  await expect(page.getByRole('checkbox', { name: 'new@example.com' })).toBeChecked();
  await button(page, 'Record payment').last().click();
  await dialog(page, 'Payment recorded').getByText('OK', { exact: true }).click();
  // The first request already has the new address. The tap that ended in "Payment failed"
  // therefore sent no payment, or that one would be at index 0.
  expect(sent()[0]!.body).toMatchObject({
    cc_emails: { client: [client.email, 'cc@example.com'] },
  });

  await arriveAt(page, `/business/invoices/${id}`);
  // The page has to be loaded before the address changes again. Otherwise it could read the newer
  // address from the start, and the test would prove nothing.
  await expect(button(page, 'Send to client')).toBeVisible();
  client.email = 'newer@example.com';
  await pay(page, '200', 'Cash');
  // `pay` returns after its last tap, when the request may not have arrived yet, so the check is
  // repeated until it has.
  await expect.poll(() => sent()[1]?.body).toMatchObject({ cc_emails: { client: [client.email] } });
});

test('the invoice goes to whoever was picked, with the items that were seen', async ({
  openBusiness,
  server,
}) => {
  // Holds back the answer about contact 9, whom the URL names. It arrives only after Imani was
  // picked and must not replace her.
  const answer = server.hold('/admin/client/9');
  const page = await openBusiness(dana, '/business/new-invoice?contactId=9');
  await button(page, 'Find a customer').click();
  await page.getByLabel('Find a contact').fill('imani');
  await button(page, /^Imani/).click();
  answer();
  await button(page, 'Add item').click();
  await page.getByLabel('Name').fill('Bench');
  await button(page, /^Category/).click();
  await button(page, 'Materials').click();
  await page.getByLabel('Price').fill('50');
  await button(page, 'Save').click();
  await expect(button(page, 'Edit Bench')).toBeVisible();

  // The user's other devices share the cart, so its items can change while the form is open.
  const [line] = server.world.itemCart.lines;
  // The form was filled at 50, and the cart now says 70. The first Send must store nothing and
  // show the new price, and only the second makes an invoice, with a total of 70.
  line!.price = '70';
  const before = server.world.invoices.length;
  await button(page, 'Send invoice').click();
  await expect(dialog(page, 'Could not save')).toContainText('The items have changed meanwhile');
  await button(page, 'OK').click();
  expect(server.world.invoices).toHaveLength(before);
  await expect(page.getByText('$70.00').first()).toBeVisible();
  // The invoice is stored but its answer is lost. The page still has to reach the invoice, and
  // `before + 1` rules out a second copy.
  server.fail('POST', '/admin/process-invoice', 0, { stored: true });
  await button(page, 'Send invoice').click();
  await expect(page.getByText('Line Items')).toBeVisible();
  await expect(page.getByText('imani.tran@example.com')).toBeVisible();
  expect(server.world.invoices[0]).toMatchObject({ total: 70 });
  expect(server.world.invoices).toHaveLength(before + 1);
});

test('an invoice that was left while it is being sent is still on its way', async ({
  openBusiness,
  server,
}) => {
  const { invoices, itemCart } = server.world;
  const page = await openBusiness(dana, '/business/invoices');
  await button(page, 'New invoice').click();
  await button(page, 'Find a customer').click();
  await button(page, /^Imani/).click();
  await button(page, 'Add item').click();
  await page.getByLabel('Name').fill('Bench');
  await button(page, /^Category/).click();
  await button(page, 'Materials').click();
  await button(page, 'Save').click();
  await expect(button(page, 'Edit Bench')).toBeVisible();

  const before = invoices.length;
  // The request hangs until `answer()` is called, which leaves time to go back and to open the
  // form again in two ways.
  const answer = server.hold('/admin/process-invoice');
  await button(page, 'Send invoice').click();
  await expect(button(page, 'Saving…')).toBeVisible();
  await button(page, 'Go back').click();
  // A second new invoice has to wait for the first one, however it is opened, since both use the
  // same cart.
  await arriveAt(page, '/business/new-invoice?contactId=9');
  await expect(page.getByText('What you saved before is still on its way')).toBeVisible();
  await button(page, 'Go back').click();
  await button(page, 'New invoice').click();
  await expect(button(page, 'Saving…')).toBeVisible();
  answer();
  // Nothing is tapped here: the released answer alone has to bring the page back to the list.
  await expect(page).toHaveURL(/\/business\/invoices$/);
  await expect(button(page, new RegExp(`I-${invoices[0]!.id}`))).toBeVisible();
  expect(invoices).toHaveLength(before + 1);
  // A line left in the cart would turn up in the next new invoice.
  expect(itemCart.lines).toHaveLength(0);
});
