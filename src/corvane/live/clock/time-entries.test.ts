/** @jest-environment node */
import { api } from '@/core/api/client';

import { isConsentRequiredError, readDailyReportRequirement } from './refusals';
import {
  endBreak,
  finishClock,
  getOpenEntry,
  startBreak,
  startClock,
  submitTimeTrackingConsent,
} from './time-entries';
import { startStandIn, type StandIn } from '../../../../server/stand-in';

// The mocked storage supplies the token that `beforeAll` registers with the local server, so the
// two strings must match.
jest.mock('@/core/api/storage', () => ({ getToken: async () => 'owen' }));
// Without the permission `getCurrentCoords` returns null before it looks for a position, hence the
// null latitude expected below.
jest.mock('@/core/device/location', () => ({ mayLocate: async () => false }));

let server: StandIn;
beforeAll(async () => {
  server = await startStandIn({ webRoot: '.' });
  server.world.sessions.tokens.set('owen', 15);
  api.defaults.baseURL = `${server.url}/api/v1`;
});
afterAll(() => server.close());

test('a day at work: consent first, then a break, and the report before the end', async () => {
  // The catch turns the rejection into a value, so that the predicate can examine the error
  // itself.
  expect(isConsentRequiredError(await startClock().catch((failure) => failure))).toBe(true);
  await submitTimeTrackingConsent({ stateCode: null });
  // With a null `stateCode` the body has no `state_code` key at all.
  expect(server.requests.at(-1)!.body).toEqual({ method: 'mobile', il_written_notice_ack: false });

  await startClock();
  expect(server.requests.at(-1)!.body).toMatchObject({ work_order_id: '', latitude: null });
  const { id } = (await getOpenEntry())!;
  await startBreak(id);
  expect(await getOpenEntry()).toMatchObject({ status: 'Pause' });
  await endBreak(id, 1042);
  expect(server.requests.at(-1)!.body).toMatchObject({ work_order_id: 1042 });

  const due = { report_id: 12, report_date: '2025-03-05' };
  // While this report is due, finishing is refused and the entry stays open. Once it is cleared,
  // the same id can be finished.
  server.world.timeClock.reportsDue.set(105, due);
  const refusal = await finishClock(id).catch((failure) => failure);
  expect(readDailyReportRequirement(refusal)).toEqual({ reportId: 12, reportDate: '2025-03-05' });
  server.world.timeClock.reportsDue.clear();
  await finishClock(id);
  expect(await getOpenEntry()).toBeNull();
});
