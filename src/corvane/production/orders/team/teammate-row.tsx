/*
 * Shows one teammate with a button that removes them after a confirmation. The removal runs as a
 * job whose busy state appears on the button. The row doesn't take itself off the list; that
 * depends on the team passed in from above.
 */
import { StyleSheet, Text, View } from 'react-native';

import { useJobs } from '@/corvane/kit/data/use-jobs';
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
  const { busy, run } = useJobs(`${name} in the team of order ${orderId}`, name);
  // The `!` holds because the button is disabled while `id` is null. Another way of calling this
  // would need its own check.
  const remove = () =>
    void run('remove', () => removeFromTeam(orderId, id!), 'Remove failed', {
      ask: {
        title: 'Remove member',
        message: `Remove ${name} from this team? They will also leave the order chat.`,
        action: 'Remove',
        destructive: true,
      },
    });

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
        busy={busy}
        disabled={id === null}
        onPress={remove}
      />
    </ListCard>
  );
}

/**
 * `minWidth: 0` and `flexShrink` let a long name be cut to its one line instead of pushing the
 * pill and the button aside.
 */
const styles = StyleSheet.create({
  texts: { flex: 1, minWidth: 0 },
  nameLine: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  name: { flexShrink: 1 },
});
