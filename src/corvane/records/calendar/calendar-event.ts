/**
 * Describes a calendar event as the server sends it. Only `id` is certain: the other fields can be
 * missing and, except for `all_day`, null, so code that reads them must handle both.
 */
type Named = { name?: string | null; lastname?: string | null };

/** An event in a staff member's calendar. */
export type CalendarEvent = {
  id: number;
  title?: string | null;
  start_at?: string | null;
  end_at?: string | null;
  all_day?: boolean;
  category?: string | null;
  color?: string | null;
  description?: string | null;
  location?: string | null;
  status?: string | null;
  order_id?: number | null;
  order?: { client?: Named | null } | null;
  assignee?: Named | null;
  assignee_person_id?: number | null;
  created_by_person_id?: number | null;
  calendar_id?: number | null;
  created_at?: string | null;
};
