import { ActionRow } from '@/corvane/kit/ui/action-row';
import { ActionSheet } from '@/corvane/kit/ui/action-sheet';

import type { UploadSource } from './pick-upload';

type Props = { visible: boolean; onClose: () => void; onPick: (source: UploadSource) => void };

/** The menu that asks where to take a new file from: photo library, camera or documents. */
export function UploadSheet({ visible, onClose, onPick }: Props) {
  return (
    <ActionSheet visible={visible} onClose={onClose}>
      <ActionRow icon="images" label="Photo Library" onPress={() => onPick('photos')} />
      <ActionRow icon="camera" label="Camera" onPress={() => onPick('camera')} />
      <ActionRow icon="document-text" label="Document" onPress={() => onPick('document')} />
    </ActionSheet>
  );
}
