import { dataOf, isRecord } from '@/core/api/answers';
import { api, CHANGES_NOTHING } from '@/core/api/client';
import { path } from '@/core/api/path';
import type { Coordinates } from '@/core/device/location';
import { deviceZone } from '@/core/format/formatters';

import type { ClockEntry } from './clock-entry';
import type { ClockConsent } from './consent';
import { getCurrentCoords } from './location';

type Id = number | string;

/** Who stands at the workbench with gloves on doesn't wait for satellites: the next report has the place. */
const PATIENCE = 5000;

/** What every action of the clock tells of where and when it was taken. */
async function whereabouts() {
  const coords = await getCurrentCoords(PATIENCE);
  return {
    latitude: coords?.latitude ?? null,
    longitude: coords?.longitude ?? null,
    timezone: deviceZone(),
  };
}

/** The signed-in member's open entry, if there is one. */
export async function getOpenEntry(): Promise<ClockEntry | null> {
  const { data: body } = await api.get('admin/time-entries');
  const { checkInout } = dataOf<{ checkInout?: unknown }>(body);
  return isRecord(checkInout) ? (checkInout as ClockEntry) : null;
}

export async function startClock(): Promise<void> {
  await api.post('admin/time-entries/start', { work_order_id: '', ...(await whereabouts()) });
}

export async function startBreak(entryId: Id): Promise<void> {
  await api.post(path`admin/time-entries/${entryId}/breaks/start`, await whereabouts());
}

export async function endBreak(entryId: Id, workOrderId?: Id | null): Promise<void> {
  await api.post(path`admin/time-entries/${entryId}/breaks/end`, {
    work_order_id: workOrderId ?? '',
    ...(await whereabouts()),
  });
}

export async function finishClock(entryId: Id, workOrderId?: Id | null): Promise<void> {
  await api.post(path`admin/time-entries/${entryId}/finish`, {
    work_order_id: workOrderId ?? '',
    ...(await whereabouts()),
  });
}

export async function pingTimeEntryLocation(entryId: Id, coords: Coordinates): Promise<void> {
  const { latitude, longitude } = coords;
  const place = { latitude, longitude };
  await api.post(path`admin/time-entries/${entryId}/location`, place, CHANGES_NOTHING);
}

export async function getConsentStatus(): Promise<{ consent_version?: string } | null> {
  const { data: body } = await api.get('admin/time-entries/consent-status');
  return body?.data ?? null;
}

export async function submitTimeTrackingConsent(consent: ClockConsent): Promise<void> {
  const { stateCode, ilWrittenNoticeAck = false } = consent;
  await api.post('admin/time-entries/consent', {
    method: 'mobile',
    ...(stateCode !== null && { state_code: stateCode }),
    il_written_notice_ack: ilWrittenNoticeAck,
  });
}
