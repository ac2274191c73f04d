import type { PersonPictures } from '@/core/ui/image-url';

/** A person at a customer. The id is a person's, as the staff have one too. */
export type Contact = PersonPictures & {
  id: number;
  name?: string | null;
  lastname?: string | null;
  email?: string | null;
  user?: { email?: string | null } | null;
  phone?: string | null;
  category?: string | null;
  source?: string | null;
  /** 1 is active. */
  status?: number | string | null;
  /** Who on the staff holds the contact. Without one it is anybody's. */
  project_manager_person_id?: number | string | null;
  project_manager_person?: { name?: string | null } | null;
  workstation_id?: number | null;
  /** Whether the contact takes part in the firm's programme: "active", "inactive". */
  corvane_link?: string | null;
  /** A picture, in some responses. */
  photo?: string | null;
  company?: { id: number; name?: string | null; phone?: string | null } | null;
  company_name?: string | null;
  /** The company site where the contact works. */
  location?: { phone?: string | null; state?: string | null } | null;
  created_at?: string | null;
  updated_at?: string | null;
};
