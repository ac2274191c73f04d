import type { PersonPictures } from '@/core/ui/image-url';

/** A customer's contact person. Contacts and staff members are both identified by a person id. */
export type Contact = PersonPictures & {
  id: number;
  name?: string | null;
  lastname?: string | null;
  email?: string | null;
  user?: { email?: string | null } | null;
  phone?: string | null;
  category?: string | null;
  source?: string | null;
  /** The contact's status: 1 means active. */
  status?: number | string | null;
  /** The person id of the staff member responsible for the contact, if there is one. */
  project_manager_person_id?: number | string | null;
  project_manager_person?: { name?: string | null } | null;
  workstation_id?: number | null;
  /** The contact's status in the setting "Corvane | Link": "active" or "inactive". */
  corvane_link?: string | null;
  /** The contact's picture, in some responses. */
  photo?: string | null;
  company?: { id: number; name?: string | null; phone?: string | null } | null;
  company_name?: string | null;
  /** The company's location where the contact works. */
  location?: { phone?: string | null; state?: string | null } | null;
  created_at?: string | null;
  updated_at?: string | null;
};
