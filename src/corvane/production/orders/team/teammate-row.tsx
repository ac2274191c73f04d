import { StyleSheet, Text, View } from 'react-native';

import { serverMessage } from '@/core/api/errors';
import { askToConfirm, showAlert } from '@/core/device/dialogs';
import { useOneAtATime } from '@/core/ui/use-one-at-a-time';
import { spacing } from '@/corvane/kit/theme/tokens';
import { Avatar } from '@/corvane/kit/ui/avatar';
import { IconButton } from '@/corvane/kit/ui/icon-button';
import { ListCard } from '@/corvane/kit/ui/list-card';
import { Pill } from '@/corvane/kit/ui/pill';
import { text } from '@/corvane/kit/ui/styles';

import type { Teammate } from './order-team';
import { removeFromTeam } from './team-api';

type Props = { person: Teammate; orderId: string };

export function TeammateRow({ person, orderId }: Props) {
  const { id, name, role, picture, tag } = person;
  const removal = useOneAtATime();

  const remove = async () => {
    const sure = await askToConfirm({
      title: 'Remove member',
      message: `Remove ${name} from this team? They will also leave the order chat.`,
      action: 'Remove',
      cancel: 'Cancel',
      destructive: true,
    });
    if (!sure) return;
    await removal.run(async () => {
      try {
        await removeFromTeam(orderId, id!);
      } catch (failure) {
        showAlert('Remove failed', serverMessage(failure) ?? 'Please try again.');
      }
    });
  };

  return (
    <ListCard>
      <Avatar name={name} imageUrl={picture} size={40} />
      <View style={styles.texts}>
        <View style={styles.nameLine}>
          <Text style={[text.name, styles.name]} numberOfLines={1}>
            {name}
          </Text>
          {tag && <Pill label={tag} />}
        </View>
        <Text style={text.muted} numberOfLines={1}>
          {role}
        </Text>
      </View>
      <IconButton
        icon="close"
        label={`Remove ${name}`}
        circled
        busy={removal.busy}
        disabled={id === null}
        onPress={remove}
      />
    </ListCard>
  );
}

const styles = StyleSheet.create({
  texts: { flex: 1, minWidth: 0 },
  nameLine: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  name: { flexShrink: 1 },
});
