/*
 * Answers with the timesheet of one workstation: a page of shifts with key figures, and the shifts
 * that are still running. Both paths start from `shownShifts`, so the workstation and the user's
 * rights limit the figures as well as the rows. The shifts belong to the time clock, which also
 * supplies the functions that measure and present them.
 */
import { secondsToTimeString } from '@/corvane/records/time/durations';

import { matches, pageOf } from '../answers';
import type { Shift } from '../books/shifts';
import { day, dayAt, FIRM_ZONE } from '../clock';
import { isSuperAdmin } from '../rights';
import type { Api, Ctx } from '../types';
import { entryRecord, workedIn } from './time-clock';

/**
 * The shifts of a space (workstation) that a user may see: admins see all, others only their own.
 */
function shownShifts(c: Ctx): Shift[] {
  const { personId } = c.get('account');
  // Without `workstation_id` this is NaN, which equals nothing, so no shifts are shown.
  const space = Number(c.req.query('workstation_id'));
  return c
    .get('world')
    .timeClock.entries.filter((shift) => shift.workstation_id === space)
    .filter((shift) => isSuperAdmin(c) || shift.personId === personId);
}

/** The date of a shift: the local date at its start. */
const dayOf = ({ check_in, timezone }: Shift) => dayAt(Date.parse(`${check_in}Z`), timezone);

export function paths(api: Api) {
  api.get('/admin/time-entries/timesheet', (c) => {
    const world = c.get('world');
    // Dates are compared as text, and the defaults leave the range open: '' sorts before every
    // date, and '9' after a date such as 2026-06-30.
    const { from = '', to = '9', search } = c.req.query();
    const nameOf = ({ personId }: Shift) => {
      const person = world.staff.find(({ id }) => id === personId);
      return [person?.name, person?.lastname];
    };
    // Kept apart from `asked`, because the figures cover all shown shifts, whatever the search and
    // the dates.
    const shifts = shownShifts(c);
    const asked = shifts
      .filter((shift) => dayOf(shift) >= from && dayOf(shift) <= to)
      .filter((shift) => matches(search, nameOf(shift)))
      .sort((a, b) => b.check_in.localeCompare(a.check_in));
    const { data, meta } = pageOf(c, asked);
    const { current_page: page, ...pages } = meta;
    return c.json({
      data: {
        entries: data.map((shift) => entryRecord(shift, world)),
        kpis: figuresOf(shifts),
        meta: { page, ...pages },
      },
    });
  });

  api.get('/admin/time-entries/active', (c) => {
    const open = shownShifts(c).filter(({ check_out }) => !check_out);
    return c.json({ data: open.map((shift) => entryRecord(shift, c.get('world'))) });
  });
}

function figuresOf(shifts: Shift[]) {
  const today = day(0, FIRM_ZONE);
  // Goes back by the number of the weekday. On a Wednesday that is 3, which gives the date three
  // days ago; on a Sunday it is 0, which gives today.
  const sunday = day(-new Date(`${today}T12:00Z`).getUTCDay(), FIRM_ZONE);
  // A shift counts in full on the day it began, even if it runs past midnight.
  const hoursSince = (first: string) =>
    secondsToTimeString(
      shifts
        .filter((shift) => dayOf(shift) >= first)
        .reduce((sum, shift) => sum + workedIn(shift), 0),
    );
  const open = shifts.filter(({ check_out }) => !check_out);
  // People on a break aren't counted as active: 5 open shifts with 2 paused give 3 active and 2 on
  // a break.
  const on_break = open.filter(({ status }) => status === 'Pause').length;
  return {
    today_hours: hoursSince(today),
    week_hours: hoursSince(sunday),
    active_now: open.length - on_break,
    on_break,
  };
}
