/** @jest-environment node */
import { changeRecord, type Stored } from '@/core/api/change-record';
import { api } from '@/core/api/client';
import { taskRecord } from '@/corvane/records/tasks/api';

import { jobRecord } from './calendar/job';
import { MATERIALS } from './inventory/materials';
import { supplyRecord } from './supplies/supplies-api';
import { VENDORS } from './vendors/vendors';
import { workOrderRecord } from './work-orders/work-orders-api';
import { storedWorkstation } from './workstations/api';
import { startStandIn, type StandIn } from '../../../server/stand-in';

jest.mock('@/core/api/storage', () => ({ getToken: async () => 'dana' }));
jest.mock('@/core/spaces/active-workstation', () => ({
  ...jest.requireActual('@/core/spaces/active-workstation'),
  getWorkstationId: () => 4,
}));

let server: StandIn;
beforeAll(async () => {
  server = await startStandIn({ webRoot: '.' });
  server.world.sessions.tokens.set('dana', 14);
  api.defaults.baseURL = `${server.url}/api/v1`;
});
afterAll(() => server.close());

const coffee = () => server.world.inventory.find(({ color }) => color === 'V881 Coffee')!.id;
const order = () => server.world.workOrders[0]!.id;

test.each<[string, () => Stored<any>, object, object]>([
  ['task', () => taskRecord(12), { name: 'Plan it' }, { priority: 'Urgent' }],
  ['work order', () => workOrderRecord(order()), { title: 'Cut it' }, { status: 'Completed' }],
  ['material', () => supplyRecord(MATERIALS, coffee()), { description: 'Brown' }, { stock: '12' }],
  ['vendor', () => supplyRecord(VENDORS, 4), { city: 'Gary' }, { phone: '312 555 0188' }],
  ['workstation', () => storedWorkstation(6), { city: 'Gary' }, { company_phone: '312 555 0188' }],
  ['job', () => jobRecord(1), { status: 'completed' }, { date: '2026-06-30' }],
])('two people change a %s, and both changes are there', async (_, recordOf, one, other) => {
  const record = recordOf();
  const known = await record.read();
  expect(known).toBeTruthy();
  await Promise.all([one, other].map((changes) => changeRecord(record, changes, known)));
  expect(await record.read()).toMatchObject({ ...one, ...other });
});
