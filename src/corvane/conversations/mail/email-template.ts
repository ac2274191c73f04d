import { rowsIn } from '@/corvane/kit/data/list-of';

/** A subject and a body that staff keep to write mails from. */
export type EmailTemplate = {
  id: number | string;
  name: string;
  subject?: string | null;
  /** HTML or plain text, with placeholders such as "{{client_name}}". */
  body?: string | null;
  /** For the staff only. */
  description?: string | null;
  workstation_id?: number | null;
  created_at?: string | null;
};

/** Parses the response of "admin/email-templates", for `useQuery`. */
export const selectTemplates = (body: unknown): EmailTemplate[] => rowsIn(body);
