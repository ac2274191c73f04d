/** @jest-environment node */
import { changeRecord, type Stored } from '@/core/api/change-record';
import { api } from '@/core/api/client';
import { companyRecord, siteRecord } from '@/corvane/records/companies/company-record';
import { contactRecord } from '@/corvane/records/contacts/contact-record';

import { changeStage, opportunityRecord, patchOpportunity } from './opportunities/api';
import { startStandIn, type StandIn } from '../../../server/stand-in';

// The same token is entered in the test server's sessions below, so the requests made here belong
// to a known session.
jest.mock('@/core/api/storage', () => ({ getToken: async () => 'dana' }));
// Only the workstation's id is fixed; the module's other exports stay real, since the code under
// test uses them too.
jest.mock('@/core/spaces/active-workstation', () => ({
  ...jest.requireActual('@/core/spaces/active-workstation'),
  getWorkstationId: () => 4,
}));

let server: StandIn;
// The server must run before its URL can become the client's base. Emptying the third company's
// locations prepares the cases of a company without a place.
beforeAll(async () => {
  server = await startStandIn({ webRoot: '.' });
  server.world.sessions.tokens.set('dana', 14);
  api.defaults.baseURL = `${server.url}/api/v1`;
  server.world.companies[2]!.locations = [];
});
afterAll(() => server.close());

/**
 * A function, because the table below is built before `beforeAll` has started the server. The rows
 * wrap their records in functions for the same reason.
 */
const site = () => server.world.companies[0]!.locations![0]!.id;

// Each row holds a label, a way to make the record, and two changes to different fields of it.
test.each<[string, () => Stored<any>, object, object]>([
  [
    'contact',
    () => contactRecord(9),
    { phone: '312 555 0188' },
    { project_manager_person_id: 104 },
  ],
  ['company', () => companyRecord(1), { phone: '312 555 0188' }, { status: 'Won' }],
  [
    'company without a place',
    () => companyRecord(3, 'Harbor & Pine Grill'),
    { name: 'Harbor Grill' },
    { status: 'Won' },
  ],
  [
    'place of a company',
    () => ({ name: 'site', ...siteRecord(1, site()) }),
    { street: '5 Main St' },
    { zipcode: '60601' },
  ],
  ['opportunity', () => opportunityRecord(1, []), { value: '$1,250.50' }, { status: 'won' }],
])('two people change a %s, and both changes are there', async (_, recordOf, one, other) => {
  const record = recordOf();
  const known = await record.read();
  expect(known).toBeTruthy();
  // Both saves start from the same `known`, so neither has seen the other's change. A save that
  // wrote all of `known` back would undo the other one.
  await Promise.all([one, other].map((changes) => changeRecord(record, changes, known)));
  // The amount is typed as "$1,250.50" but read back as the number 1250.5, so it replaces the
  // typed text in the expectation. For rows without a value this is false, which spreads to
  // nothing.
  const value = 'value' in one && { value: 1250.5 };
  expect(await record.read()).toMatchObject({ ...one, ...other, ...value });
});

test('what is saved of a company without a place leaves its new name alone', async () => {
  const company = server.world.companies[2]!;
  const phone = '312 555 0199';
  // Taken before the next step changes the company on the server, so this copy holds an outdated
  // name and no status.
  const known = { id: company.id, name: company.name };
  Object.assign(company, { name: 'Pine Grill', status: 'Won' });
  await changeRecord(companyRecord(company.id, known.name), { phone }, known);
  // The last PUT is the save just made. Its body must carry the server's present name and status
  // beside the new phone, not the name in `known`.
  const { body } = server.requests.findLast(({ method }) => method === 'PUT')!;
  expect(body).toMatchObject({ name: 'Pine Grill', status: 'Won', phone });
});

test('an opportunity is saved while its stage and its contact are on their way', async () => {
  const record = opportunityRecord(2, []);
  // Read before the three changes start, so this copy knows neither the new stage nor the new
  // contact.
  const known = (await record.read())!;
  await Promise.all([
    changeStage(2, 13),
    patchOpportunity(2, { person_id: 9 }),
    changeRecord(record, { name: 'Ten booths' }, known),
  ]);
  // None of the three may reset another's field, in whatever order they reach the server.
  expect(await record.read()).toMatchObject({
    name: 'Ten booths',
    person_id: 9,
    pipeline_stage_id: 13,
  });
});
