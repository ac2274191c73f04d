/** The member's own entry in the directory. */
export type PerfilPropio = {
  verificado: boolean;
  avatar: string | null;
  cover: string | null;
  city: string | null;
  country: string | null;
  /** All specialties, joined into one text. */
  specialty: string | null;
  lat: number | null;
  lng: number | null;
};

/** The member's follower and post counts, with the basics of their directory entry. */
export type ResumenSocial = {
  id: number;
  slug?: string | null;
  avatar_url?: string | null;
  city?: string | null;
  specialty?: string | null;
  followers_count: number;
  following_count: number;
  posts_count: number;
};
