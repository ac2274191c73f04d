type Named = { name?: string | null; lastname?: string | null };

/** A job on the production calendar: an installation, a delivery, work in the shop. */
export type ProductionEvent = {
  id: number;
  title?: string | null;
  date?: string | null;
  /** The start time on the 24-hour clock, with or without seconds. */
  start_time?: string | null;
  category?: string | null;
  description?: string | null;
  status?: string | null;
  /** The type of the record that the job belongs to, such as "orders". `data_id` is that record's id. */
  module?: string | null;
  data_id?: number | null;
  order?: { id?: number | null; client?: Named | null; admin?: Named | null } | null;
  assignee?: Named | null;
  assignee_person_id?: number | null;
  created_by_person_id?: number | null;
};

export type Appointment = {
  id: number;
  title?: string | null;
  start_at?: string | null;
  end_at?: string | null;
  notes?: string | null;
  attendees?: { id?: number | string | null }[] | null;
  created_by_person_id?: number | null;
};

/** A calendar entry: a job, an appointment or an event of a staff calendar. */
export type CalendarItem = {
  /** An id that is unique across jobs, appointments and events. */
  key: string;
  id: number;
  /** False for jobs, which have a status and an assignee. True for appointments and staff events. */
  isAppointment: boolean;
  title: string;
  /** The item's day in the calendar, such as 2026-01-03. Empty if it has no date. */
  date: string;
  time: string | null;
  startAt: string | null;
  endAt: string | null;
  category: string | null;
  color: string;
  description: string | null;
  notes: string | null;
  status: string | null;
  module: string | null;
  dataId: number | null;
  assigneeName: string | null;
  orderLabel: string | null;
  assigneePersonId: number | null;
  createdByPersonId: number | null;
  attendeeIds: number[];
  orderId: number | null;
  calendarId: number | null;
};
