import { askToConfirm } from '@/core/device/dialogs';
import type { FilePart } from '@/core/device/files';
import { useLostPicture } from '@/core/device/use-lost-picture';

import { photoPart } from './pick-files';

/**
 * Offers the photo that the user was taking when Android closed the app. `place` is the chat or file
 * list that it was for.
 */
export const useLostPhoto = (place: string, use: (files: FilePart[]) => unknown): void =>
  useLostPicture(place, (photo) => use([photoPart(photo)]), askForLostPhoto);

const askForLostPhoto = () =>
  askToConfirm({
    title: 'Use the photo that you took?',
    message: 'The phone closed the app while the camera was open.',
    action: 'Use photo',
    cancel: 'Discard',
  });
