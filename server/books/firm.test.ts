/*
 * Checks that the generated firm is consistent with itself, without fixing exact values. The first
 * test follows ids between the record lists and builds the firm twice to compare the results. The
 * second adds up invoices and compares them with the receipts in `sales` and with the total of one
 * order.
 */
import { makeFirm } from './firm';
import { worthOf } from './firm-invoices';

test("the firm's customers, opportunities, orders and tasks fit together, and are the same each time", () => {
  const { companies, contacts, opportunities, orders, pipelines, staff, tasks } = makeFirm();
  for (const { company, company_name } of contacts) {
    expect(companies.find(({ id }) => id === company!.id)!.name).toBe(company_name);
  }
  expect(new Set(companies.map(({ name }) => name)).size).toBe(companies.length);
  for (const { person_id, company_id, pipeline_id, pipeline_stage_id } of opportunities) {
    expect(contacts.find(({ id }) => id === person_id)!.company!.id).toBe(company_id);
    const { stages } = pipelines.find(({ id }) => id === pipeline_id)!;
    expect(stages!.map(({ id }) => id)).toContain(pipeline_stage_id);
  }
  for (const { person_id, company_id } of orders) {
    expect(contacts.find(({ id }) => id === person_id)!.company!.id).toBe(company_id);
  }
  const people = staff.map(({ id }) => id);
  const assigned = tasks.flatMap((task) => task.assigned_persons!.map(({ id }) => id));
  expect(people).toEqual(expect.arrayContaining(assigned));
  // Names are compared in order, so a change in the order of random draws is fine, but a draw that
  // differs between two calls fails here.
  expect(makeFirm().opportunities.map(({ name }) => name)).toEqual(
    opportunities.map(({ name }) => name),
  );
});

test("an order's invoices come to what it costs, and are paid by what the dashboard counts", () => {
  const { invoices, orders, sales } = makeFirm();
  const sum = (amounts: number[]) => amounts.reduce((total, amount) => total + amount, 0);
  // Comparing sets means that each of the five statuses must occur at least once, and no other may
  // occur.
  const states = new Set(invoices.map((invoice) => worthOf(invoice).invoice_status));
  expect(states).toEqual(new Set(['Paid', 'Partially Paid', 'Pending', 'Overdue', 'Void']));

  const worths = invoices.map((invoice) => worthOf(invoice));
  const received = sum(sales.receipts.map(({ amount }) => amount));
  expect(sum(worths.map(({ total_paid }) => total_paid))).toBe(received);
  // Orders run from newest to oldest, so the last one is the oldest. Its void invoices are left
  // out below, because they would count the same cost twice.
  const delivered = orders.at(-1)!;
  const valid = invoices.filter((one) => one.order_id === delivered.id && !one.is_void);
  expect(sum(valid.map(({ total }) => total))).toBe(delivered.total);
});
