/** @jest-environment node */
import { makeFirm } from './firm';

test("the firm's customers, deals, orders and tasks fit together, and are the same each time", () => {
  const { companies, contacts, deals, orders, pipelines, staff, tasks } = makeFirm();
  for (const { company, company_name } of contacts) {
    expect(companies.find(({ id }) => id === company!.id)!.name).toBe(company_name);
  }
  expect(new Set(companies.map(({ name }) => name)).size).toBe(companies.length);
  for (const { person_id, company_id, pipeline_id, pipeline_stage_id } of deals) {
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
  expect(makeFirm().deals.map(({ name }) => name)).toEqual(deals.map(({ name }) => name));
});
