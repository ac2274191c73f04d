import type { PersonPictures } from '@/core/ui/image-url';

/** The person behind an account, as the profile response has it. */
export type Person = PersonPictures & {
  id?: number | string | null;
  name?: string;
  lastname?: string;
  email?: string | null;
  phone?: string | null;
  role?: { id: number; name: string } | null;
  rol_id?: number | string;
  role_id?: number | string;
};

/** The signed-in user, kept whole as the server sends it. */
export type SignedInUser = PersonPictures & {
  id?: number;
  name?: string;
  lastname?: string;
  email?: string;
  person?: Person | null;
  person_id?: number | string | null;
  person_admin_id?: number | string | null;
  rol_id?: number | string | null;
  role_id?: number | string | null;
  role?: { id: number; name?: string } | null;
};
