/*
 * Reads the user's open time clock entry and sends the actions that change it. The four clock
 * actions share `tell`, which adds workstation, location and time zone, and passes `carryOut` a
 * check that recognizes the action's effect in the open entry. Location reports and consent are
 * posted directly, with `CHANGES_NOTHING`.
 */
import { dataOf, isRecord } from '@/core/api/answers';
import { carryOut } from '@/core/api/carry-out';
import { api, CHANGES_NOTHING } from '@/core/api/client';
import { path } from '@/core/api/path';
import type { Coordinates } from '@/core/device/location';
import { deviceZone } from '@/core/format/formatters';
import { getWorkstationId } from '@/core/spaces/active-workstation';

import type { ClockEntry } from './clock-entry';
import type { ClockConsent } from './consent';
import { getCurrentCoords } from './location';

type Id = number | string;

/**
 * How long a clock action waits for the phone's location, in ms. Then it is sent without one, and
 * the next periodic report sends the location.
 */
const PATIENCE = 5000;

const ENTRIES = 'admin/time-entries';

/** The user's open time clock entry in a response. Null if there is none. */
function openEntryIn(body: unknown): ClockEntry | null {
  // `checkInout` is checked at runtime because the type is only a cast: anything that isn't a
  // record counts as no open entry.
  const { checkInout } = dataOf<{ checkInout?: unknown }>(body);
  return isRecord(checkInout) ? (checkInout as ClockEntry) : null;
}

export const getOpenEntry = async (): Promise<ClockEntry | null> =>
  openEntryIn((await api.get(ENTRIES)).data);

/** Sends a clock action with the phone's location, in the space that is active when it starts. */
function tell(
  action: string,
  fields: { work_order_id?: Id },
  isDone: (entry: ClockEntry | null) => boolean,
): Promise<void> {
  // Read before the wait for the location, which can take seconds. Read inside `send`, it could
  // name a space that the user switched to meanwhile.
  const workstation_id = getWorkstationId();
  const send = async () => {
    const coords = await getCurrentCoords(PATIENCE);
    await api.post(`${ENTRIES}/${action}`, {
      ...fields,
      workstation_id,
      latitude: coords?.latitude ?? null,
      longitude: coords?.longitude ?? null,
      timezone: deviceZone(),
    });
  };
  // The check gets a whole response body and unwraps it as `getOpenEntry` does.
  return carryOut(ENTRIES, send, (body) => isDone(openEntryIn(body)));
}

/**
 * Any open entry counts as started, since the new entry's id isn't known here.
 */
export const startClock = (): Promise<void> =>
  tell('start', { work_order_id: '' }, (entry) => !!entry);

export const startBreak = (entryId: Id): Promise<void> =>
  tell(path`${entryId}/breaks/start`, {}, (entry) => entry?.status === 'Pause');

/**
 * Without an order, `work_order_id` is sent as an empty string, not left out.
 */
export const endBreak = (entryId: Id, orderId?: Id | null): Promise<void> =>
  tell(
    path`${entryId}/breaks/end`,
    { work_order_id: orderId ?? '' },
    (entry) => entry?.status === 'Play',
  );

/**
 * Done once this entry is no longer the open one. For entry 7, both no entry and an open entry 8
 * pass the check.
 */
export const finishClock = (entryId: Id, orderId?: Id | null): Promise<void> =>
  tell(path`${entryId}/finish`, { work_order_id: orderId ?? '' }, (entry) => entry?.id !== entryId);

export async function pingTimeEntryLocation(entryId: Id, coords: Coordinates): Promise<void> {
  const { latitude, longitude } = coords;
  // Copies just the two fields, so nothing else that `coords` may carry is sent.
  const place = { latitude, longitude };
  await api.post(path`admin/time-entries/${entryId}/location`, place, CHANGES_NOTHING);
}

export async function getConsentStatus(): Promise<{ consent_version?: string } | null> {
  const { data: body } = await api.get(`${ENTRIES}/consent-status`);
  return body?.data ?? null;
}

export async function submitTimeTrackingConsent(consent: ClockConsent): Promise<void> {
  const { stateCode, ilWrittenNoticeAck = false } = consent;
  // Spreading `false` adds no key, so a null `stateCode` leaves `state_code` out of the body.
  const answer = {
    method: 'mobile',
    ...(stateCode !== null && { state_code: stateCode }),
    il_written_notice_ack: ilWrittenNoticeAck,
  };
  await api.post(`${ENTRIES}/consent`, answer, CHANGES_NOTHING);
}
