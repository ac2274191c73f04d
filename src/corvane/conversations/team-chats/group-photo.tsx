/*
 * Shows the photo of a chat group and, where it is editable, lets the user tap it to pick and send
 * a new one. Picking and sending form one job, whose busy flag goes to the photo control.
 */
import { showAlert } from '@/core/device/dialogs';
import type { PickedFile } from '@/core/device/files';
import { pickPictures } from '@/core/device/pictures';
import { inThisSpace } from '@/core/spaces/active-workstation';
import { useAhead } from '@/corvane/kit/data/use-ahead';
import { useJobs } from '@/corvane/kit/data/use-jobs';
import { Avatar } from '@/corvane/kit/ui/avatar';
import { ChangeablePhoto } from '@/corvane/kit/ui/changeable-photo';
import { part } from '@/corvane/records/files/pick-files';

import { sendGroupPhoto } from './group-api';

const SIZE = 120;

type Props = {
  groupId: string;
  groupName: string;
  photo: string;
  editable: boolean;
};

export function GroupPhoto({ groupId, groupName, photo, editable }: Props) {
  const [shown, setShown] = useAhead(photo);
  const { busy, run } = useJobs(`photo of chat group ${groupId}`, groupName);
  const picture = <Avatar icon="people" imageUrl={shown} size={SIZE} />;
  // This return stands after the hooks, so that they run in the same order when `editable` changes
  // between renders.
  if (!editable) return picture;

  const change = () => {
    // The picked photo. A retry sends it again instead of opening the picker.
    let file: PickedFile | undefined;
    const pickAndSend = async () => {
      // Wrapped before the first await, so it happens as the job starts and not after the time
      // spent in the picker.
      const send = inThisSpace(sendGroupPhoto);
      file = file ?? (await pickPhoto());
      // An empty pick or a denied permission ends the job here, with nothing sent.
      if (!file) return;
      const name = `group_${groupId}_${Date.now()}.jpg`;
      await send(groupId, part(file, name, 'image/jpeg'), photo);
      // Reached only once the send has resolved, so a failed send leaves the earlier photo on
      // view.
      setShown(file.uri);
    };
    void run('change', pickAndSend, 'Photo update failed', {
      whyNot: 'The group photo could not be updated.',
    });
  };

  return (
    <ChangeablePhoto label="Change group photo" busy={busy} onPress={change}>
      {picture}
    </ChangeablePhoto>
  );
}

async function pickPhoto(): Promise<PickedFile | undefined> {
  const picked = await pickPictures({ crop: [1, 1], quality: 0.8 });
  if (picked !== 'denied') return picked[0];
  showAlert('Permission needed', 'Allow photo library access to change the group photo.');
  return undefined;
}
