export type FieldSource = 'system' | 'manual';

/** One field of a report, and whether the server or a person filled it in. */
export type PayloadField = { value?: unknown; source: FieldSource };

export type Payload = Record<string, unknown>;

/**
 * The report that a staff member has to submit at the end of the day. Submitting it clocks them
 * out.
 */
export type DailyReport = {
  id: number;
  /** The report's status: "submitted", or any other value for a draft. */
  status?: string;
  can?: { update?: boolean };
  /** The role of the report's author, which determines the form. */
  role?: string;
  report_date?: string | null;
  payload?: Payload | null;
  /** Figures that the server calculates, such as the production of the day. */
  derived?: Record<string, unknown> | null;
};

/** The app has a daily report form for this role only. */
export const PRODUCTION_MANAGER_ROLE = 'production_manager';

export const isHandedIn = (report: DailyReport): boolean => report.status === 'submitted';

export const isEditable = (report: DailyReport): boolean =>
  !isHandedIn(report) && report.can?.update === true;
