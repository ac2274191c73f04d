/*
 * Takes an approved estimate through to a partly paid invoice on a server with a fixed clock, then
 * checks what the first payment leaves behind. The steps build on each other: the estimate becomes
 * an order, an added item gives the invoice something to bill, and the invoice takes the payment.
 */
import { startStandIn, type StandIn } from '../stand-in';
import { visitor } from '../testing';

let server: StandIn;
beforeAll(async () => {
  // At this time, it is still the evening of June 17 in the firm's time zone.
  server = await startStandIn({ webRoot: '.', now: '2026-06-18T01:30:00Z' });
});
afterAll(() => server.close());

test('an order counts from its first payment, which keeps its day and its reference', async () => {
  const { firmOrders, estimates } = server.world;
  const approved = firmOrders.statuses.find(({ slug }) => slug === 'approved')!;
  const estimate = estimates.find(({ order_status_id }) => order_status_id === approved.id)!;
  const dana = visitor(server, 'dana');
  const place = { workstation_id: 4 };
  const made = await dana.post(`/admin/estimates/${estimate.id}/probate`, place);
  const order_id = made.data.data.id;
  // Fetches the order again on each call, so the checks before and after the payment both see its
  // current state.
  const read = async () => (await dana.get(`/admin/order/${order_id}`)).data.data.order;
  expect(await read()).toMatchObject({ design_started_at: null });

  const booth = { name: 'Booth', category: 'Booths', price: '900', quantity: '1' };
  await dana.post('/admin/save-add-temp-order-item', { ...place, ...booth });
  const about = { client_id: estimate.person_id, order_id, invoice_type: 'Security Deposit' };
  const invoice = await dana.post('/admin/process-invoice', { ...place, ...about, cc_email: [] });
  const invoice_id = invoice.data.data.id;
  // Pays 400 towards an item of 900: a partial payment is already enough to set design_started_at.
  const payment = { amount: 400, payment_method: 'Check', payment_ref_num: 'No. 311' };
  await dana.post('/admin/invoice/process-partial-payment', { invoice_id, ...payment });
  // The order keeps the moment as June 18 in UTC, while the invoice list below gives the same
  // payment the firm's day, June 17.
  expect((await read()).design_started_at).toMatch(/^2026-06-18 01:3/);
  const { data } = await dana.get(`/admin/order/${order_id}/quickbooks-customer-invoices`);
  expect(data.data.invoices[0].payments).toMatchObject([
    { txn_date: '2026-06-17', ref_num: 'No. 311', amount: 400 },
  ]);
});
