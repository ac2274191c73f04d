import * as ImagePicker from 'expo-image-picker';
import { Platform } from 'react-native';

import { sizeOf } from './cache-files';
import type { PickedFile } from './files';
import { secureStore } from './secure-store';

type Picture = {
  /** Adds a crop step: free, or with the given aspect ratio. Ignored in the browser. */
  crop?: boolean | [width: number, height: number];
  /** The JPEG quality, from 0 to 1. */
  quality?: number;
};

/** Lets the user pick from the photo library. Empty if the user cancels. */
export async function pickPictures(
  options: Picture & {
    /** The maximum number of pictures: 1 by default, Infinity for no limit. */
    limit?: number;
    videos?: boolean;
  } = {},
): Promise<PickedFile[] | 'denied'> {
  const { limit = 1, videos = false } = options;
  const access = await ImagePicker.requestMediaLibraryPermissionsAsync();
  if (!access.granted) return 'denied';
  const result = await ImagePicker.launchImageLibraryAsync({
    ...pickerOptions(options),
    mediaTypes: videos ? ['images', 'videos'] : ['images'],
    allowsMultipleSelection: limit > 1,
    selectionLimit: Number.isFinite(limit) ? limit : 0,
    orderedSelection: true,
  });
  // Older phones and browsers let people choose more than the limit.
  return Promise.all((result.assets ?? []).slice(0, limit).map(pickedFile));
}

/** Opens the camera for one photo. Null if the user cancels, 'denied' without the permission. */
export async function takePicture(options: Picture = {}): Promise<PickedFile | null | 'denied'> {
  const access = await ImagePicker.requestCameraPermissionsAsync();
  if (!access.granted) return 'denied';
  await secureStore.set(CAMERA_USER, cameraUser);
  try {
    const result = await ImagePicker.launchCameraAsync({
      ...pickerOptions(options),
      mediaTypes: ['images'],
    });
    const picture = result.assets?.[0];
    return picture ? await pickedFile(picture) : null;
  } finally {
    await secureStore.delete(CAMERA_USER);
  }
}

/**
 * Storage key for the user and screen that opened the camera, since Android may destroy the
 * activity meanwhile.
 */
const CAMERA_USER = 'camera_user';
let cameraUser = '';

/**
 * Registers the user and screen that would open the camera next. Returns the photo they took, if
 * Android destroyed the activity while the camera was open. A photo doesn't survive the end of the
 * whole process.
 */
export async function claimCamera(user: string): Promise<PickedFile | null> {
  cameraUser = user;
  if ((await secureStore.get(CAMERA_USER)) !== user) return null;
  const result = await ImagePicker.getPendingResultAsync();
  if (!result || !('assets' in result) || !result.assets?.[0]) return null;
  await secureStore.delete(CAMERA_USER);
  return pickedFile(result.assets[0]);
}

const pickerOptions = ({ crop = false, quality = 0.8 }: Picture) => ({
  allowsEditing: crop !== false,
  aspect: Array.isArray(crop) ? crop : undefined,
  quality,
});

async function pickedFile(asset: ImagePicker.ImagePickerAsset): Promise<PickedFile> {
  const file: PickedFile = {
    uri: asset.uri,
    name: asset.fileName || null,
    type: asset.mimeType || (asset.type === 'video' ? 'video/mp4' : null),
    size: asset.fileSize || null,
    width: asset.width || undefined,
    height: asset.height || undefined,
  };
  return Platform.OS === 'android' && asset.type === 'image' ? asWritten(file) : file;
}

/**
 * Corrects a picture's type, name and size. Android returns a re-encoded PNG or JPEG copy, but
 * reports the metadata of the original, which may be a HEIC file.
 */
async function asWritten(picture: PickedFile): Promise<PickedFile> {
  const [type, ending] = /\.png$/i.test(picture.uri)
    ? ['image/png', '.png']
    : ['image/jpeg', '.jpg'];
  const name = picture.type === type ? picture.name : picture.name?.replace(/(\.\w+)?$/, ending);
  return { ...picture, type, name: name ?? null, size: (await sizeOf(picture.uri)) || null };
}
