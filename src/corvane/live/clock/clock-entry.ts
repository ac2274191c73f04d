/** One entry of the time clock. Times may come without a zone and are UTC then. */
export type ClockEntry = {
  id: number;
  check_in?: string | null;
  /** When the person clocked out. Null while the entry is open. */
  check_out?: string | null;
  /** Status "Stop" means that the order is completed, but the user hasn't clocked out yet. */
  status?: 'Play' | 'Pause' | 'Stop' | 'Completed';
  order_id?: number | string | null;
  /**
   * The entry's breaks. The server misspells the field's name. A break without `check_out` is still
   * running.
   */
  breack_check_ins?: { check_in?: string | null; check_out?: string | null }[];
  active_break?: { check_in?: string | null } | null;
  timezone?: string | null;
  /** The hours worked, as HH:MM:SS. `total_break_time` has the same format. */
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

/** Whether the user is working right now. Only then is the phone's location reported. */
export function isTrackingActive(entry: ClockEntry | null | undefined): boolean {
  return !!entry?.check_in && entry.status === 'Play';
}
