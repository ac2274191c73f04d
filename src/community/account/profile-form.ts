import type { Stored } from '@/core/api/change-record';
import { tellNews } from '@/core/api/news';
import { isSame } from '@/core/api/same-record';
import { perfil } from '@/core/profile/own-profile';
import type { PerfilPropio } from '@/core/profile/types';
import { queryClient } from '@/core/query/query-client';
import type { SignedInUser } from '@/core/session/types';

import { ownProfileQuery } from './queries';

/** The form's fields: three texts of the user's directory profile, and its map location. */
type ProfileFields = Record<'city' | 'country' | 'specialty', string> & {
  place: Pick<PerfilPropio, 'lat' | 'lng'>;
};

export const fieldsOf = (profile: PerfilPropio | undefined): ProfileFields => ({
  city: profile?.city ?? '',
  country: profile?.country ?? '',
  specialty: profile?.specialty ?? '',
  place: { lat: profile?.lat ?? null, lng: profile?.lng ?? null },
});

/**
 * Reads and writes the user's profile for its form. The coordinates are sent only if they differ
 * from those in `shown`, the last loaded profile.
 */
export const profileRecord = (
  user: SignedInUser | null,
  shown: ProfileFields,
): Stored<ProfileFields> => ({
  name: '/directory/me',
  read: async () => fieldsOf(await perfil.ver()),
  write: async ({ place, ...texts }) => {
    const moved = !isSame(place, shown.place);
    const saved = await perfil.guardar({ ...texts, ...(moved && place) });
    queryClient.setQueryData(ownProfileQuery(user).queryKey, saved);
    showProfile();
  },
});

/** Refetches other data after a profile change: posts and comments show their author's profile. */
export function showProfile(): void {
  tellNews(true);
  // The queries of post authors have `news: 'never'`, so they are invalidated explicitly.
  void queryClient.invalidateQueries({ queryKey: ['directorio'] });
}
