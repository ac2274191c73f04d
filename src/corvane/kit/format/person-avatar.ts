import { isWebAddress } from '@/core/device/link-rules';
import { imageUrl, type PersonPictures } from '@/core/ui/image-url';

/**
 * The URL of a person's or group's picture, from the first field that has one. Unlike the
 * community's version, it accepts the full URL of the server's default avatar.
 */
export function personAvatarUrl(record: PersonPictures | null | undefined): string | undefined {
  if (!record) return undefined;
  return record.profile_photo_url || storedPicture(record) || record.remote_avatar_url || undefined;
}

function storedPicture(record: PersonPictures): string | undefined {
  const stored = record.image_path?.trim();
  // If there is no picture, the server sends the path of the image folder, without a file name.
  if (stored && !/\/image\/?$/.test(stored))
    return isWebAddress(stored) ? stored : imageUrl(stored);
  if (record.image_url && isWebAddress(record.image_url)) return record.image_url;
  return imageUrl(record.image ?? record.image_url ?? record.photo_url);
}
