import * as ImagePicker from 'expo-image-picker';
import { Platform } from 'react-native';

import { sizeOf } from './cache-files';
import type { PickedFile } from './files';
import { secureStore } from './secure-store';

type Picture = {
  /** A step to cut the picture: free, or to the given width and height. Browsers have none. */
  crop?: boolean | [width: number, height: number];
  /** From 0 to 1. */
  quality?: number;
};

/** Lets a person choose from the photo library. Empty when nothing was chosen. */
export async function pickPictures(
  options: Picture & {
    /** One, unless more are allowed; Infinity for any number. */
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

/** Opens the camera for one still picture. Null when none was taken. */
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

/** Under this the phone notes who uses the camera, and where, until they are back: it may end the app meanwhile. */
const CAMERA_USER = 'camera_user';
let cameraUser = '';

/** Says who would use the camera now, and where. Gives what they took there as the phone ended the app. */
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
 * Android gives a copy of a picture, written anew as PNG or JPEG, and tells of the original: how large
 * it was, and that it was a HEIC file, say.
 */
async function asWritten(picture: PickedFile): Promise<PickedFile> {
  const [type, ending] = /\.png$/i.test(picture.uri)
    ? ['image/png', '.png']
    : ['image/jpeg', '.jpg'];
  const name = picture.type === type ? picture.name : picture.name?.replace(/(\.\w+)?$/, ending);
  return { ...picture, type, name: name ?? null, size: (await sizeOf(picture.uri)) || null };
}
