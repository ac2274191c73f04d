export type FieldSource = 'system' | 'manual';

/** One field of a report, and whether the server or a person filled it in. */
export type PayloadField = { value?: unknown; source: FieldSource };

export type Payload = Record<string, unknown>;

/** What somebody hands in at the end of a day's work. It ends their shift. */
export type DailyReport = {
  id: number;
  /** Anything but "submitted" is a draft. */
  status?: string;
  can?: { update?: boolean };
  /** The role that the form is for. */
  role?: string;
  report_date?: string | null;
  payload?: Payload | null;
  /** What the server works out by itself. */
  derived?: Record<string, unknown> | null;
};

/** The one role whose form the app has. */
export const PRODUCTION_MANAGER_ROLE = 'production_manager';

export const isHandedIn = (report: DailyReport): boolean => report.status === 'submitted';

export const isEditable = (report: DailyReport): boolean =>
  !isHandedIn(report) && report.can?.update === true;
