/*
 * Runs the staff's time clock: consenting to the location notice, clocking in, taking breaks,
 * sending a location, clocking out and reading one's own shifts. The state of a shift is spread
 * over its `status`, its `check_out` and its list of breaks, so the paths have to change these
 * together. Hours are never stored; `workedIn` and `entryRecord` derive them on each read.
 */
import type { ClockEntry } from '@/corvane/live/clock/clock-entry';
import { secondsToTimeString } from '@/corvane/records/time/durations';

import { found, nextId, pageOf, refuse } from '../answers';
import type { Books } from '../books';
import { makeShifts, type Shift } from '../books/shifts';
import { day, FIRM_ZONE, serverTime } from '../clock';
import type { Account, Api, World } from '../types';

export const seed = ({ firm }: Books) => ({
  entries: makeShifts(firm.staff),
  consentVersion: '2026-06',
  /** Ids of the people who agreed to the current location notice. Others can't clock in. */
  consents: new Set(firm.staff.map(({ id }) => id).filter((id) => id !== 105)),
  /** The daily report that a person has to hand in before clocking out, keyed by person id. */
  reportsDue: new Map([[104, { report_id: 19, report_date: day(0, FIRM_ZONE) }]]),
});

/**
 * A shift and a break both have these two fields, so `secondsIn` can measure either.
 */
type Span = Pick<Shift, 'check_in' | 'check_out'>;

/**
 * The times carry no zone, and the added Z makes both ends parse as UTC. A span from 09:00:00 to
 * 09:01:30 gives 90, and one without an end is measured up to now.
 */
const secondsIn = ({ check_in, check_out }: Span) =>
  (Date.parse(`${check_out ?? serverTime()}Z`) - Date.parse(`${check_in}Z`)) / 1000;

/**
 * An open break counts up to now too. During a break, the shift and the break grow at the same
 * rate, so the time worked stands still. A shift of 28,800 seconds with a break of 1,800 gives
 * 27,000 worked.
 */
const pausedIn = ({ breack_check_ins }: Shift) =>
  breack_check_ins.reduce((sum, pause) => sum + secondsIn(pause), 0);

/** Seconds worked in a shift, without breaks. A running shift counts up to now. */
export const workedIn = (shift: Shift) => secondsIn(shift) - pausedIn(shift);

/** A shift as sent to the app, with the staff member who worked it. */
export function entryRecord(shift: Shift, { staff, staffFiles }: World): ClockEntry {
  const { personId, ...fields } = shift;
  const { name, lastname, role, image_path } = found(staff.find(({ id }) => id === personId));
  const open = shift.breack_check_ins.find(({ check_out }) => !check_out);
  const pay = staffFiles.get(personId)?.hourly_pay;
  return {
    ...fields,
    active_break: open ? { check_in: open.check_in } : null,
    total_hours_worked: secondsToTimeString(workedIn(shift)),
    total_break_time: secondsToTimeString(pausedIn(shift)),
    hourly_pay_rate: pay,
    employee: {
      name: name ?? '',
      lastname: lastname ?? '',
      photo_url: image_path,
      hourly_pay: pay,
      role: { name: role?.name },
    },
  };
}

export function paths(api: Api) {
  api.get('/admin/time-entries', (c) => {
    const world = c.get('world');
    const { personId } = c.get('account');
    // `filter` makes a new array, so sorting it doesn't reorder the stored entries.
    const own = world.timeClock.entries
      .filter((entry) => entry.personId === personId)
      .sort((a, b) => b.check_in.localeCompare(a.check_in));
    // Searched in all of the person's shifts, not in the page, so a running shift is sent
    // whichever page is asked for.
    const open = own.find(({ check_out }) => !check_out);
    return c.json({
      data: {
        checkInout: open ? entryRecord(open, world) : null,
        checkInOutData: pageOf(c, own).data.map((entry) => entryRecord(entry, world)),
      },
    });
  });

  api.get('/admin/time-entries/consent-status', (c) => {
    const { consentVersion, consents } = c.get('world').timeClock;
    const consented = consents.has(c.get('account').personId);
    return c.json({ data: { consent_version: consentVersion, consented } });
  });

  api.post('/admin/time-entries/consent', (c) => {
    c.get('world').timeClock.consents.add(c.get('account').personId);
    return c.json({ success: true });
  });

  api.post('/admin/time-entries/start', (c) => {
    const { entries, consents } = c.get('world').timeClock;
    const { personId } = c.get('account');
    if (!consents.has(personId)) refuse(428, 'Location consent is required.');
    if (entries.some((entry) => entry.personId === personId && !entry.check_out)) {
      refuse(409, 'You are already clocked in.');
    }
    const { latitude, longitude, timezone, work_order_id, workstation_id } = c.get('body');
    // A missing, zero or non-numeric `work_order_id` becomes null, because `Number` gives 0 or NaN
    // and `||` replaces both. If the latitude is null, there is no ping time either.
    entries.push({
      id: nextId(entries),
      personId,
      workstation_id,
      check_in: serverTime(),
      check_out: null,
      status: 'Play',
      order_id: Number(work_order_id) || null,
      breack_check_ins: [],
      timezone,
      latitude,
      longitude,
      last_ping_at: latitude === null ? null : serverTime(),
    });
    return c.json({ success: true });
  });

  api.post('/admin/time-entries/:id/location', (c) => {
    const { latitude, longitude } = c.get('body');
    const entry = ownEntry(c.get('world').timeClock.entries, c.get('account'), c.req.param('id'));
    Object.assign(entry, { latitude, longitude, last_ping_at: serverTime() });
    return c.json({ success: true });
  });

  // Each key is the end of a path. The loop below finds the caller's entry and refuses a closed
  // one before it runs a change, so these functions only have to check the break.
  const changes: Record<string, (entry: Shift) => void> = {
    'breaks/start': (entry) => {
      if (entry.status === 'Pause') refuse(409, 'You are already on a break.');
      entry.status = 'Pause';
      entry.breack_check_ins.push({ check_in: serverTime(), check_out: null });
    },
    'breaks/end': (entry) => {
      if (entry.status !== 'Pause') refuse(409, 'You are not on a break.');
      entry.status = 'Play';
      endBreak(entry);
    },
    finish: finishShift,
  };
  for (const [action, change] of Object.entries(changes)) {
    api.post(`/admin/time-entries/:id/${action}`, (c) => {
      const { entries, reportsDue } = c.get('world').timeClock;
      const entry = ownEntry(entries, c.get('account'), c.req.param('id'));
      if (entry.check_out) refuse(404, 'This entry is closed.');
      // This is false for the break actions, so a report that is due holds up only clocking out.
      // The answer is sent before `change` runs, which leaves the shift open as it was.
      const due = action === 'finish' && reportsDue.get(entry.personId);
      if (due) {
        const message = 'Submit your daily report first.';
        return c.json({ message, error: 'daily_report_required', ...due }, 409);
      }
      change(entry);
      return c.json({ success: true });
    });
  }
}

/** Ends a shift, and its break if there is one. */
export function finishShift(entry: Shift) {
  entry.status = 'Completed';
  // A break left open would go on counting up to now after the shift's end, and the hours worked
  // would shrink with each read.
  endBreak(entry);
  entry.check_out = serverTime();
}

/**
 * Matches the person as well as the id, so a colleague's entry is treated like one that doesn't
 * exist.
 */
const ownEntry = (entries: Shift[], { personId }: Account, id: string) =>
  found(entries.find((entry) => entry.personId === personId && entry.id === Number(id)));

/**
 * Does nothing if no break is open, so `finishShift` can call it for any shift.
 */
function endBreak(entry: Shift) {
  const open = entry.breack_check_ins.find(({ check_out }) => !check_out);
  if (open) open.check_out = serverTime();
}
