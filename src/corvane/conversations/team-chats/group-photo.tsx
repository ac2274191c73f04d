import { apiError } from '@/core/api/errors';
import { showAlert } from '@/core/device/dialogs';
import { pickPictures } from '@/core/device/pictures';
import { useOneAtATime } from '@/core/ui/use-one-at-a-time';
import { useAhead } from '@/corvane/kit/data/use-ahead';
import { Avatar } from '@/corvane/kit/ui/avatar';
import { ChangeablePhoto } from '@/corvane/kit/ui/changeable-photo';
import { part } from '@/corvane/records/files/pick-files';

import { sendGroupPhoto } from './group-api';

const SIZE = 120;

type Props = {
  groupId: string;
  photo: string;
  editable: boolean;
};

export function GroupPhoto({ groupId, photo, editable }: Props) {
  const [shown, setShown] = useAhead(photo);
  const { busy, run } = useOneAtATime();
  const picture = <Avatar icon="people" imageUrl={shown} size={SIZE} />;
  if (!editable) return picture;

  const change = async () => {
    const picked = await pickPictures({ crop: [1, 1], quality: 0.8 });
    if (picked === 'denied') {
      return showAlert(
        'Permission needed',
        'Allow photo library access to change the group photo.',
      );
    }
    const [file] = picked;
    if (!file) return;
    const name = `group_${groupId}_${Date.now()}.jpg`;
    await sendGroupPhoto(groupId, part(file, name, 'image/jpeg'), photo);
    setShown(file.uri);
  };

  const changeOrSay = () =>
    change().catch((failure) =>
      showAlert('Photo update failed', apiError(failure, 'The group photo could not be updated.')),
    );

  return (
    <ChangeablePhoto label="Change group photo" busy={busy} onPress={() => run(changeOrSay)}>
      {picture}
    </ChangeablePhoto>
  );
}
