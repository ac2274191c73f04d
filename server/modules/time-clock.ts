import type { ClockEntry } from '@/corvane/live/clock/clock-entry';

import { found, refuse } from '../answers';
import { serverTime } from '../clock';
import type { Account, Api } from '../types';

type Break = { check_in: string; check_out: string | null };
type TimeEntry = {
  id: number;
  personId: number;
  check_in: string;
  check_out: string | null;
  status: 'Play' | 'Pause' | 'Stop' | 'Completed';
  order_id: number | null;
  breack_check_ins: Break[];
  timezone: string;
  latitude: number | null;
  longitude: number | null;
  last_ping_at: string | null;
};

export function seed() {
  return {
    entries: [] as TimeEntry[],
    consentVersion: '2026-01',
    /** People who agreed to have their place reported; the others can't check in. */
    consents: new Set([104]),
    /** Daily reports that someone has to hand in before their clock goes on, by person id. */
    reportsDue: new Map<number, { report_id: number; report_date: string }>(),
  };
}

const secondsIn = ({ check_in, check_out }: { check_in: string; check_out: string | null }) =>
  (Date.parse(`${check_out ?? serverTime()}Z`) - Date.parse(`${check_in}Z`)) / 1000;

const duration = (seconds: number) =>
  [seconds / 3600, (seconds / 60) % 60, seconds % 60]
    .map((part) => String(Math.floor(part)).padStart(2, '0'))
    .join(':');

function record({ personId, ...entry }: TimeEntry, { name, lastname }: Account): ClockEntry {
  const pause = entry.breack_check_ins.reduce((sum, one) => sum + secondsIn(one), 0);
  const open = entry.breack_check_ins.find(({ check_out }) => !check_out);
  return {
    ...entry,
    active_break: open ? { check_in: open.check_in } : null,
    total_hours_worked: entry.check_out ? duration(secondsIn(entry) - pause) : null,
    total_break_time: entry.check_out ? duration(pause) : null,
    hourly_pay_rate: 24,
    employee: { name, lastname, photo_url: null, hourly_pay: 24, role: { name: 'Upholsterer' } },
  };
}

export function paths(api: Api) {
  api.get('/admin/time-entries', (c) => {
    const account = c.get('account');
    const own = c.get('world').timeClock.entries.filter((e) => e.personId === account.personId);
    const open = own.find(({ check_out }) => !check_out);
    return c.json({
      data: {
        checkInout: open ? record(open, account) : null,
        checkInOutData: own.map((entry) => record(entry, account)),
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
    if (entries.some((e) => e.personId === personId && !e.check_out)) {
      refuse(409, 'You are already clocked in.');
    }
    const { latitude, longitude, timezone, work_order_id } = c.get('body');
    entries.push({
      id: 9001 + entries.length,
      personId,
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

  const changes: Record<string, (entry: TimeEntry) => void> = {
    'breaks/start': (entry) => {
      entry.status = 'Pause';
      entry.breack_check_ins.push({ check_in: serverTime(), check_out: null });
    },
    'breaks/end': (entry) => {
      entry.status = 'Play';
      endBreak(entry);
    },
    finish: (entry) => {
      entry.status = 'Completed';
      endBreak(entry);
      entry.check_out = serverTime();
    },
  };
  for (const [action, change] of Object.entries(changes)) {
    api.post(`/admin/time-entries/:id/${action}`, (c) => {
      const { entries, reportsDue } = c.get('world').timeClock;
      const entry = ownEntry(entries, c.get('account'), c.req.param('id'));
      if (entry.check_out) refuse(404, 'This entry is closed.');
      const due = reportsDue.get(entry.personId);
      if (due) {
        const message = 'Submit your daily report first.';
        return c.json({ message, error: 'daily_report_required', ...due }, 409);
      }
      change(entry);
      return c.json({ success: true });
    });
  }
}

const ownEntry = (entries: TimeEntry[], { personId }: Account, id: string) =>
  found(entries.find((entry) => entry.personId === personId && entry.id === Number(id)));

function endBreak(entry: TimeEntry) {
  const open = entry.breack_check_ins.find(({ check_out }) => !check_out);
  if (open) open.check_out = serverTime();
}
