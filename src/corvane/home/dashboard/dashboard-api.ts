/*
 * Fetches the dashboard's monthly figures and the receipts behind a single metric, and turns
 * loosely typed answers into fixed shapes. Both requests pass their body through dataOrBody, which
 * accepts an object sent bare or wrapped in data. Numbers then go through numberOf and nested
 * groups through a record check, so a missing figure reaches the screens as 0 or an empty group
 * instead of breaking them.
 */
import { isRecord, recordsOf, type Fields } from '@/core/api/answers';
import { api } from '@/core/api/client';
import { path } from '@/core/api/path';
import { formatNumberAs } from '@/core/format/formatters';
import { getWorkstationId } from '@/core/spaces/active-workstation';
import { numberOf, type Amount } from '@/corvane/kit/format/money';

import { monthRange } from './month-range';

export type DashboardFigures = {
  salesKpis: { closedDealsValue?: Amount };
  factoryMetrics: { productionBacklog?: Amount; wipValue?: Amount };
  storeMetrics: { cashCollectedPeriod?: Amount };
  productionValue: number;
  productionCount: number;
  pendingEstimatesValue: number;
  approvedEstimatesValue: number;
};

export type MetricReceipt = {
  receipt_id: number | string;
  client_name?: string | null;
  order_id?: number | string | null;
  status?: string | null;
  amount?: Amount;
  paid_at?: string | null;
};

type MetricParams = { workstationId: string; startDate: string; endDate: string };

/** Fetches the figures of the month `offset` months from the current one. */
export async function fetchDashboard(offset = 0): Promise<DashboardFigures> {
  const { startDate, endDate } = monthRange(offset);
  // With no active workstation the parameter is sent as an empty string, not as "null" or
  // "undefined".
  const workstationId = String(getWorkstationId() ?? '');
  const { data: body } = await api.get('admin/dashboard', {
    params: { workstationId, period: 'Month', startDate, endDate },
  });
  const figures = dataOrBody(body);
  // A group that is absent or not an object becomes {}, so callers can destructure it without a
  // check.
  const group = (name: string) => (isRecord(figures[name]) ? figures[name] : {});
  return {
    salesKpis: group('salesKpis'),
    factoryMetrics: group('factoryMetrics'),
    storeMetrics: group('storeMetrics'),
    productionValue: numberOf(figures.productionValue),
    productionCount: numberOf(figures.productionCount),
    pendingEstimatesValue: numberOf(figures.pendingEstimatesValue),
    approvedEstimatesValue: numberOf(figures.approvedEstimatesValue),
  };
}

/** Fetches the payments behind one of the dashboard's figures for a store of the firm. */
export async function fetchMetricDetail(
  metric: string,
  params: MetricParams,
): Promise<MetricReceipt[]> {
  const { data: body } = await api.get(path`admin/dashboard/store-metric/${metric}`, { params });
  // Rows that aren't a list, such as the text 'none', give an empty array.
  return recordsOf(dataOrBody(body).rows);
}

/** Formats a number with thousands separators, such as "1,234". */
export const count = (value: unknown): string => formatNumberAs(numberOf(value), 'en-US');

function dataOrBody(body: unknown): Fields {
  if (!isRecord(body)) return {};
  // A missing data field and a null one are treated alike: the body itself holds the fields.
  const { data = null } = body;
  if (data === null) return body;
  return isRecord(data) ? data : {};
}
