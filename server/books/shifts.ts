import type { StaffMember } from './firm-people';
import { bareTime, day, FIRM_ZONE, HOUR, instant, MINUTE, serverTime } from '../clock';
import { luckOf, type Luck } from '../luck';

type Span = { check_in: string; check_out: string | null };

/** A staff member's workday as recorded by the time clock. Times are UTC, without a zone suffix. */
export type Shift = Span & {
  id: number;
  personId: number;
  workstation_id: number;
  status: 'Play' | 'Pause' | 'Stop' | 'Completed';
  order_id: number | null;
  breack_check_ins: Span[];
  timezone: string;
  latitude: number | string | null;
  longitude: number | string | null;
  last_ping_at: string | null;
};

const DAYS = 14;
const THEO = 202;
const GUS = 204;

/** Generates two weeks of the staff's shifts, including those that are still running. */
export function makeShifts(staff: StaffMember[]): Shift[] {
  const luck = luckOf('the hours');
  const past = Array.from({ length: DAYS - 1 }, (_, i) => i + 1 - DAYS).flatMap((offset) =>
    staff.flatMap((person) => workOf(person, offset, luck) ?? []),
  );
  return [...past, ...makeOpenShifts()].map((shift, i) => ({ ...shift, id: 9001 + i }));
}

function workOf({ id, spaces }: StaffMember, offset: number, luck: Luck) {
  const date = day(offset, FIRM_ZONE);
  const weekday = new Date(`${date}T12:00Z`).getUTCDay();
  const firstWeek = offset < -6;
  // In the first week, Gus has a night shift: restaurants are fitted after closing time.
  const atNight = id === GUS && firstWeek && weekday === 4;
  const isOff = weekday === 0 || weekday === 6 || luck.happens(0.06);
  if (isOff && !atNight) return null;
  // In the first week, Theo works in Denver. The time clock records the time zone of his phone.
  const timezone = id === THEO && firstWeek ? 'America/Denver' : FIRM_ZONE;
  const begins = atNight ? '21:30' : `0${luck.whole(7, 8)}:${luck.whole(10, 55)}`;
  const start = Date.parse(instant(date, begins, timezone));
  const end = start + (atNight ? 5 * HOUR : luck.whole(8 * 60, 9 * 60) * MINUTE);
  const pause = start + luck.whole(180, 260) * MINUTE;
  return {
    ...span(start, end),
    personId: id,
    workstation_id: spaces[weekday % spaces.length]!,
    status: 'Completed' as const,
    order_id: null,
    breack_check_ins: [span(pause, pause + luck.whole(20, 45) * MINUTE)],
    timezone,
    latitude: null,
    longitude: null,
    last_ping_at: null,
  };
}

const span = (start: number, end: number) => ({
  check_in: bareTime(new Date(start).toISOString()),
  check_out: bareTime(new Date(end).toISOString()),
});

/**
 * A running shift. `working`, `pause` and `ping` are the minutes since the start of the shift, the
 * start of the break and the last location update.
 */
type Now = [
  personId: number,
  space: number,
  working: number,
  pause?: number | null,
  ping?: number | null,
  place?: [Shift['latitude'], Shift['longitude']],
];

const NOW: Now[] = [
  [201, 4, 196, null, 2, [41.8842, -87.6489]],
  [THEO, 4, 171, 12, 13, ['41.8841', '-87.6492']],
  [203, 4, 214, null, 47, [41.9102, -87.6776]],
  [GUS, 4, 155],
  [205, 5, 242, null, 3, [41.8131, -87.7262]],
  [207, 5, 230, 8, 9, [41.8133, -87.7259]],
];

const makeOpenShifts = () =>
  NOW.map(([personId, workstation_id, working, pause, ping, place]) => ({
    personId,
    workstation_id,
    check_in: serverTime(working * MINUTE),
    check_out: null,
    status: pause ? ('Pause' as const) : ('Play' as const),
    order_id: null,
    breack_check_ins: pause ? [{ check_in: serverTime(pause * MINUTE), check_out: null }] : [],
    timezone: FIRM_ZONE,
    latitude: place?.[0] ?? null,
    longitude: place?.[1] ?? null,
    last_ping_at: ping ? serverTime(ping * MINUTE) : null,
  }));
