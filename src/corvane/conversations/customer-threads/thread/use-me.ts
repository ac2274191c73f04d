import { personIdOf } from '@/core/session/person';
import type { PersonPictures } from '@/core/ui/image-url';
import { fullName } from '@/corvane/kit/format/names';
import { personAvatarUrl } from '@/corvane/kit/format/person-avatar';
import { useAuth } from '@/corvane/kit/session/use-auth';

/** The signed-in user, in the format that names a staff member in thread entries. */
export function useMe() {
  const { user } = useAuth();
  const { name, lastname } = user?.person ?? {};
  const id = personIdOf(user);
  // The picture may be on the person or on the user record.
  const pictures = [user?.person, user] as (PersonPictures | null | undefined)[];
  const picture = pictures.map(personAvatarUrl).find(Boolean);
  return {
    ...(id !== null && { id }),
    name: fullName(name, lastname, user?.name || 'You'),
    image_path: picture ?? null,
  };
}
export type Me = ReturnType<typeof useMe>;
