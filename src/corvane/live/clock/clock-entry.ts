/** One entry of the time clock. Times may come without a zone and are UTC then. */
export type ClockEntry = {
  id: number;
  check_in?: string | null;
  /** Null while the entry is open. */
  check_out?: string | null;
  /** "Stop" waits for the member to finish: the order is done. */
  status?: 'Play' | 'Pause' | 'Stop' | 'Completed';
  order_id?: number | string | null;
  /** Spelled so by the server. A break without `check_out` is still going on. */
  breack_check_ins?: { check_in?: string | null; check_out?: string | null }[];
  active_break?: { check_in?: string | null } | null;
  timezone?: string | null;
  /** Durations as HH:MM:SS. */
  total_hours_worked?: string | null;
  total_break_time?: string | null;
  hourly_pay_rate?: number | string | null;
  employee?: {
    name?: string;
    lastname?: string;
    photo_url?: string | null;
    hourly_pay?: number | string | null;
    role?: { name?: string } | null;
  } | null;
  latitude?: number | string | null;
  longitude?: number | string | null;
  last_ping_at?: string | null;
};

/** Whether the member is working right now, which is when the phone's location is reported. */
export function isTrackingActive(entry: ClockEntry | null | undefined): boolean {
  return !!entry?.check_in && entry.status === 'Play';
}
