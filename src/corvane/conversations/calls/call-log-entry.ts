/** One call of the firm's log. */
export type CallLogEntry = {
  id?: number;
  /** Such as "inbound" or "outbound". */
  direction?: string | null;
  status?: string | null;
  from_number?: string | null;
  to_number?: string | null;
  /** The customer that the number belongs to. */
  person?: { name?: string | null; lastname?: string | null; phone?: string | null } | null;
  /** Seconds. */
  duration?: number | string | null;
  started_at?: string | null;
  /** Set when the call was recorded. */
  recording_sid?: string | null;
};
