import { isWebAddress } from '@/core/device/link-rules';
import { imageUrl, type PersonPictures } from '@/core/ui/image-url';

/**
 * The picture of a person or a group: their own, else the stored one, else one kept elsewhere.
 * Unlike in the community, a stored address in full is taken as it stands.
 */
export function personAvatarUrl(record: PersonPictures | null | undefined): string | undefined {
  if (!record) return undefined;
  return record.profile_photo_url || storedPicture(record) || record.remote_avatar_url || undefined;
}

function storedPicture(record: PersonPictures): string | undefined {
  const stored = record.image_path?.trim();
  // Without a picture, the server sends the bare folder here.
  if (stored && !/\/image\/?$/.test(stored))
    return isWebAddress(stored) ? stored : imageUrl(stored);
  if (record.image_url && isWebAddress(record.image_url)) return record.image_url;
  return imageUrl(record.image ?? record.image_url ?? record.photo_url);
}
