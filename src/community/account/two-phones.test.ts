/** @jest-environment node */
import { changeRecord, type Stored } from '@/core/api/change-record';
import { api } from '@/core/api/client';
import { preferencesRecord } from '@/core/preferences/use-preferences';
import { queryClient } from '@/core/query/query-client';

import { fieldsOf, profileRecord } from './profile-form';
import { startStandIn, type StandIn } from '../../../server/stand-in';

jest.mock('@/core/api/storage', () => ({ getToken: async () => 'marta' }));

let server: StandIn;
// Ties the mocked token to the server's first account, so that the requests act as that member.
// The base URL must be set before a test reads its record.
beforeAll(async () => {
  server = await startStandIn({ webRoot: '.' });
  server.world.sessions.tokens.set('marta', server.world.accounts[0]!.id);
  api.defaults.baseURL = `${server.url}/api/v1`;
});
afterAll(async () => {
  queryClient.clear();
  await server.close();
});

const PLACE = { lat: 19.05, lng: -98.3 };

// Each row holds a record and two changes to different fields, which `both` collects. The profile
// record starts from empty fields, so `PLACE` differs from its null coordinates and is sent.
test.each<[string, Stored<any>, object, object]>([
  [
    'their profile',
    profileRecord(null, fieldsOf(undefined)),
    { city: 'Cholula' },
    { place: PLACE },
  ],
  ['their preferences', preferencesRecord(1), { idioma: 'en' }, { zona_horaria: 'UTC' }],
])('a member changes %s on two phones, and both changes are there', async (_, record, ...both) => {
  const known = await record.read();
  expect(known).toBeTruthy();
  // Both changes start from the same `known` state and run at once, like two phones that loaded
  // the record before either saved. The last read has both fields only if neither write undid the
  // other.
  await Promise.all(both.map((changes) => changeRecord(record, changes, known)));
  expect(await record.read()).toMatchObject({ ...both[0], ...both[1] });
});
