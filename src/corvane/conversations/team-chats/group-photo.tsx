import { useState } from 'react';
import { ActivityIndicator, Pressable, StyleSheet, View } from 'react-native';

import { apiError } from '@/core/api/errors';
import { showAlert } from '@/core/device/dialogs';
import { pickPictures } from '@/core/device/pictures';
import { useOneAtATime } from '@/core/ui/use-one-at-a-time';
import { Icon } from '@/corvane/kit/icons/icon';
import { colors } from '@/corvane/kit/theme/tokens';
import { Avatar } from '@/corvane/kit/ui/avatar';
import { uiStyles } from '@/corvane/kit/ui/styles';
import { part } from '@/corvane/records/files/pick-files';

import { sendGroupPhoto } from './group-api';

const SIZE = 120;

type Props = {
  groupId: string;
  photo: string;
  editable: boolean;
  onChanged: () => Promise<unknown>;
};

export function GroupPhoto({ groupId, photo, editable, onChanged }: Props) {
  const [sent, setSent] = useState<string | null>(null);
  const { busy, run } = useOneAtATime();
  const picture = <Avatar icon="people" imageUrl={sent ?? photo} size={SIZE} />;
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
    setSent((await sendGroupPhoto(groupId, part(file, name, 'image/jpeg'))) || file.uri);
    await onChanged();
  };

  const changeOrSay = () =>
    change().catch((failure) =>
      showAlert('Photo update failed', apiError(failure, 'The group photo could not be updated.')),
    );

  return (
    <Pressable
      role="button"
      aria-label="Change group photo"
      aria-busy={busy}
      disabled={busy}
      style={({ pressed }) => pressed && uiStyles.pressed}
      onPress={() => run(changeOrSay)}
    >
      {picture}
      {busy && (
        <View style={styles.veil}>
          <ActivityIndicator color={colors.text} />
        </View>
      )}
      <View style={styles.badge}>
        <Icon name="camera" size={16} color={colors.onBrand} />
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  veil: {
    position: 'absolute',
    width: SIZE,
    height: SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: SIZE / 2,
    backgroundColor: 'rgba(0,0,0,0.6)',
  },
  badge: {
    position: 'absolute',
    right: 2,
    bottom: 2,
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 16,
    borderWidth: 2,
    borderColor: colors.bg,
    backgroundColor: colors.brand,
  },
});
