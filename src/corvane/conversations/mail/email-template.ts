import { rowsIn } from '@/corvane/kit/data/list-of';

/** A saved subject and body for new mails. */
export type EmailTemplate = {
  id: number | string;
  name: string;
  subject?: string | null;
  /** The mail's body: HTML or plain text, with placeholders such as "{{client_name}}". */
  body?: string | null;
  /** A note for staff, which isn't part of the mail. */
  description?: string | null;
  workstation_id?: number | null;
  created_at?: string | null;
};

/** Parses the response of "admin/email-templates", for `useQuery`. */
export const selectTemplates = (body: unknown): EmailTemplate[] => rowsIn(body);
