/*
 * Checks the dashboard's month arithmetic, number formats, answer parsing and error messages
 * without rendering a component. The requests run against a spy on the shared client's get, so the
 * tests can queue an answer and then inspect the address and parameters that were sent. Month
 * tests replace the clock, which is restored after each test.
 */
import { AxiosError, type AxiosResponse } from 'axios';

import { api } from '@/core/api/client';
import { money } from '@/corvane/kit/format/money';

import { count, fetchDashboard, fetchMetricDetail } from './dashboard-api';
import { dashboardLoadError } from './load-error';
import { monthLabelOf, monthRange } from './month-range';

const get = jest.spyOn(api, 'get');
/**
 * A queued answer serves one call, so each fetch in a test needs its own.
 */
const answerWith = (data: unknown) => get.mockResolvedValueOnce({ data });

afterEach(() => jest.useRealTimers());

// The offsets cover a leap February, a step back over New Year and one of more than a year.
test.each([
  [0, '2028-01-01', '2028-01-31', 'January 2028'],
  [1, '2028-02-01', '2028-02-29', 'February 2028'],
  [-1, '2027-12-01', '2027-12-31', 'December 2027'],
  [-13, '2026-12-01', '2026-12-31', 'December 2026'],
])('the month %d from January', (offset, startDate, endDate, label) => {
  // The 31st is the hard case: moving the month while keeping the day would turn 31 February into
  // 2 March. monthRange starts from day 1 instead.
  jest.useFakeTimers({ now: new Date(2028, 0, 31, 12) });
  expect(monthRange(offset)).toEqual({ startDate, endDate, label });
  expect(monthLabelOf(startDate)).toBe(label);
});

test.each(['', '2026-00-01', 'soon'])('%j names no month', (day) =>
  expect(monthLabelOf(day)).toBeUndefined(),
);

test.each([
  [1234.5, '$1,235'],
  ['999.5', '$1,000'],
  [-1234.4, '-$1,234'],
  [null, '$0'],
])('%s as money', (value, text) => expect(money(value)).toBe(text));

test.each([
  [1234, '1,234'],
  [2.5, '2.5'],
  [undefined, '0'],
])('%s as a count', (value, text) => expect(count(value)).toBe(text));

// The same fields are sent bare and then under data, and both must give equal figures. A null body
// must still give empty groups and zeros.
test('figures come bare or under data, and what is missing is 0', async () => {
  const sent = { productionValue: '1250.5', storeMetrics: { cashCollectedPeriod: 3 } };
  const figures = {
    salesKpis: {},
    factoryMetrics: {},
    storeMetrics: { cashCollectedPeriod: 3 },
    productionValue: 1250.5,
    productionCount: 0,
    pendingEstimatesValue: 0,
    approvedEstimatesValue: 0,
  };
  answerWith(sent);
  expect(await fetchDashboard()).toEqual(figures);
  expect(get.mock.lastCall?.[1]?.params).toMatchObject({ workstationId: '', period: 'Month' });
  answerWith({ data: sent });
  expect(await fetchDashboard()).toEqual(figures);
  answerWith(null);
  expect(await fetchDashboard()).toMatchObject({ storeMetrics: {}, productionValue: 0 });
});

// The slashes in the metric must arrive as %2F; otherwise "../../users" would climb to a different
// endpoint.
test('a metric from a link stays one part of the address', async () => {
  answerWith({ data: { rows: 'none' } });
  const params = { workstationId: '', startDate: '', endDate: '' };
  expect(await fetchMetricDetail('../../users', params)).toEqual([]);
  expect(get).toHaveBeenLastCalledWith('admin/dashboard/store-metric/..%2F..%2Fusers', { params });
});

test.each([
  [403, undefined, /^Tu rol no tiene acceso/],
  [500, undefined, /\(error 500\)/],
  [undefined, 'ECONNABORTED', /tardó demasiado/],
  [undefined, 'ERR_NETWORK', /No se pudo conectar/],
])('a failure with status %s and code %s', (status, code, text) => {
  // A failure without a status gets no response at all, as when the connection drops or times out.
  const answer = status ? ({ status } as AxiosResponse) : undefined;
  expect(dashboardLoadError(new AxiosError('', code, undefined, null, answer))).toMatch(text);
});
