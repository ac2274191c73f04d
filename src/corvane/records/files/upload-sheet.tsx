import { OptionsSheet } from './options-sheet';
import type { UploadSource } from './pick-upload';
import { SheetRow } from './sheet-row';

type Props = { visible: boolean; onClose: () => void; onPick: (source: UploadSource) => void };

/** Where a new file comes from. */
export function UploadSheet({ visible, onClose, onPick }: Props) {
  return (
    <OptionsSheet visible={visible} onClose={onClose}>
      <SheetRow icon="images" label="Photo Library" onPress={() => onPick('photos')} />
      <SheetRow icon="camera" label="Camera" onPress={() => onPick('camera')} />
      <SheetRow icon="document-text" label="Document" onPress={() => onPick('document')} />
    </OptionsSheet>
  );
}
