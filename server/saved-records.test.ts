/*
 * Checks over HTTP that what a form saves is what the next read returns. A table of cases names
 * the addresses and the fields to send, and one test runs through it: read, save, read again,
 * compare. The cases share one server, so a change made by one is still there for those after it.
 */
import { startStandIn, type StandIn } from './stand-in';
import { visitor } from './testing';

let server: StandIn;
beforeAll(async () => {
  server = await startStandIn({ webRoot: '.' });
});
afterAll(() => server.close());

/** Returns a function that finds the record with the given id in a list response. */
const inList = (id: number) => (data: any) =>
  (data.data ?? data).find((row: { id: number }) => row.id === id);

type Case = {
  as?: string;
  read: string;
  /** The path for saving, if it differs from the one for reading. */
  save?: string;
  method?: string;
  /**
   * The fields to send, which are also the fields expected back.
   */
  body: object;
  /** Gets the record from the response, with its fields named as in forms. */
  shown?: (data: any) => any;
};

const CASES: Case[] = [
  {
    as: 'marta',
    read: '/taller/clientes/301',
    body: { nombre: 'Ana', empresa: null, direccion: '', telefonos: ['1'], emails: [] },
  },
  {
    read: '/admin/client/1',
    body: {
      ...{ name: 'Ana', lastname: 'Ruiz', email: 'ana@example.com', phone: '1', status: 0 },
      ...{ category: 'Vendor', source: '', project_manager_person_id: 202 },
    },
  },
  {
    read: '/admin/company-locations?company_id=1',
    save: '/admin/company/1',
    body: { name: 'Other', phone: '2', status: null },
    // The company is saved by itself but read as part of its locations, so it is taken from the
    // first of them.
    shown: ([{ company }]) => company,
  },
  {
    read: '/admin/opportunities/1',
    body: {
      ...{ name: 'Stools', value: '12.5', probability: 5, status: 'lost', source: 'Other' },
      ...{ person_id: 2, company_id: 2, pipeline_id: 2, pipeline_stage_id: 21, tags: ['Rush'] },
    },
  },
  {
    read: '/admin/task/1',
    body: {
      ...{ name: 'Sew', description: '', priority: 'Low', status: 'Pending', workstation_id: 5 },
      assigned_user_ids: [105, 204],
    },
    // The form sends ids, but the response holds whole persons. The ids have to come back in the
    // order sent, because arrays are compared item by item.
    shown: ({ assigned_persons, ...task }) => ({
      ...task,
      assigned_user_ids: assigned_persons.map(({ id }: { id: number }) => id),
    }),
  },
  {
    read: '/admin/calendar-events?per_page=200',
    save: '/admin/calendar-events/1',
    body: { title: 'Visit', start_at: '2026-06-18T15:00:00.000Z', end_at: null, all_day: true },
    shown: inList(1),
  },
  {
    read: '/admin/work-order/10420',
    body: {
      ...{ title: 'Cut', description: null, order_id: 1040, due_date: null, estimate_price: 12.5 },
      ...{ department: 'Sewing', status: 'Completed', payment_status: 'Paid' },
    },
  },
  {
    read: '/admin/vendor/4',
    method: 'POST',
    body: { name: 'Foam & Co', street: '', city: 'Gary', email: '', phone: '1', status: '1' },
  },
  {
    read: '/admin/inventory/2001',
    method: 'POST',
    body: { color: 'Plum', unit: '', stock: 3, price_per_unit: 1.5, description: '', status: 1 },
    shown: ({ material }) => material,
  },
  {
    read: '/admin/email-templates',
    save: '/admin/email-templates/1',
    body: { name: 'Hello', subject: 'Hi', body: '', description: null, workstation_id: null },
    shown: inList(1),
  },
  {
    read: '/admin/admin/202',
    body: {
      ...{ name: 'Teo', lastname: '', email: 'teo@example.com', phone: '1', hourly_pay: 30 },
      ...{ status: '2', rol_id: '14', workstation_id: 5 },
    },
    // The response nests the role and the workstation, while the form has their ids. The role's id
    // becomes a string because the comparison doesn't convert types: 14 wouldn't match '14'.
    shown: ({ person }) => ({
      ...person,
      rol_id: String(person.role.id),
      workstation_id: person.workstation.id,
    }),
  },
];

test.each(CASES)(
  'what is saved at $read is what is read next',
  async ({ as = 'dana', read, save = read, method = 'PUT', body, shown = (data) => data }) => {
    const { get, request } = visitor(server, as);
    // Dana works in place 4 and Marta in place 2. The place goes along with reads and saves, but a
    // `workstation_id` in the case's body replaces it when saving, as 5 does for the task.
    const workstation_id = as === 'dana' ? 4 : 2;
    const record = async () => {
      const { data } = await get(read, { params: { workstation_id } });
      // A work order comes under a key of its own, not under `data`.
      return shown(data.data ?? data.workOrders);
    };
    // Has to be read before saving, or there would be no earlier time to compare with.
    const { updated_at } = await record();
    await request({ method, url: save, data: { workstation_id, ...body } });
    const now = await record();
    // Fields that the body doesn't mention may be there too.
    expect(now).toMatchObject(body);
    // The time has to move forward, so an equal one fails. Records without such a time skip this
    // check.
    if (updated_at) expect(Date.parse(now.updated_at)).toBeGreaterThan(Date.parse(updated_at));
  },
);

// Deleting the newest record must not free its id. If the first is 310, the second has to be 311,
// though 310 is gone by then.
test('the next record has an id of its own, even when the last one is gone', async () => {
  const { post, delete: drop } = visitor(server, 'marta');
  const make = async () => (await post('/taller/clientes', { nombre: 'Ana' })).data.data.id;
  const first = await make();
  await drop(`/taller/clientes/${first}`);
  expect(await make()).toBe(first + 1);
});
