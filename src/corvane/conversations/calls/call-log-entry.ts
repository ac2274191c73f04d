export type CallLogEntry = {
  id?: number;
  /** The call's direction, such as "inbound" or "outbound". */
  direction?: string | null;
  status?: string | null;
  from_number?: string | null;
  to_number?: string | null;
  /** The customer on the other end of the call. */
  person?: { name?: string | null; lastname?: string | null; phone?: string | null } | null;
  /** The call's length in seconds. */
  duration?: number | string | null;
  started_at?: string | null;
  /** The recording's id. Missing if the call wasn't recorded. */
  recording_sid?: string | null;
};
