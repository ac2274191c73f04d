import { encodeSegment } from '@/core/api/path';
import { API_URL } from '@/core/api/roots';
import { isWebAddress } from '@/core/device/link-rules';

/** The fields in which a person's record may hold a picture, depending on the endpoint. */
export type PersonPictures = {
  profile_photo_url?: string | null;
  image_path?: string | null;
  image?: string | null;
  image_url?: string | null;
  photo_url?: string | null;
  remote_avatar_url?: string | null;
};

/** The full URL of a picture on the server. Undefined for the server's default avatar. */
export function imageUrl(path: string | null | undefined): string | undefined {
  if (!path || path === 'avatar.png' || path.endsWith('/avatar.png')) return undefined;
  if (isWebAddress(path)) return path;
  return `${API_URL}/admin/image/${path.split('/').map(encodeSegment).join('/')}`;
}

export function personAvatarUrl(person: PersonPictures | null | undefined): string | undefined {
  if (!person) return undefined;
  return person.profile_photo_url || serverPicture(person) || person.remote_avatar_url || undefined;
}

function serverPicture(person: PersonPictures): string | undefined {
  const path = person.image_path?.trim();
  // If there is no picture, the server sends the URL of the folder.
  if (path && !/\/image\/?$/.test(path)) return imageUrl(path);
  if (person.image_url && isWebAddress(person.image_url)) return person.image_url;
  return imageUrl(person.image ?? person.image_url ?? person.photo_url);
}
