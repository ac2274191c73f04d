/*
 * Shows a picker of chat users and adds the chosen ones to a group in one request. The fetched
 * users are narrowed down with the current members, and taps collect ids in `chosen`. The Add
 * button then starts a job that passes them all to `addMembers`. While the job runs, the rows are
 * disabled and the sheet ignores its own close event.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { SavingContext } from '@/core/ui/saving-context';
import { rowsIn } from '@/corvane/kit/data/list-of';
import { rowsOfQuery } from '@/corvane/kit/data/row-source';
import { toggled } from '@/corvane/kit/data/toggled';
import { useJobs } from '@/corvane/kit/data/use-jobs';
import { useQuery } from '@/corvane/kit/data/use-query';
import { personAvatarUrl } from '@/corvane/kit/format/person-avatar';
import type { ChatUser } from '@/corvane/kit/messaging/records';
import { spacing } from '@/corvane/kit/theme/tokens';
import { Avatar } from '@/corvane/kit/ui/avatar';
import { Button } from '@/corvane/kit/ui/button';
import { PickRow } from '@/corvane/kit/ui/pick-row';
import { PickerSheet } from '@/corvane/kit/ui/picker-sheet';

import { candidatesFor, userId, userName, type GroupMember } from './group';
import { addMembers } from './group-api';

type Props = {
  groupId: string;
  groupName: string;
  members: GroupMember[];
  onClose: () => void;
};

export function AddMembersSheet({ groupId, groupName, members, onClose }: Props) {
  const users = useQuery('admin/chat/users', undefined, rowsIn<ChatUser>);
  // Ids are kept as strings, the form that `userId` gives, so that `includes` and `toggled` find
  // them again.
  const [chosen, setChosen] = useState<string[]>([]);
  const { busy: adding, run } = useJobs(`members of chat group ${groupId}`, groupName);

  const add = async () => {
    // The ids must become numbers, since `addMembers` checks them against numeric member ids:
    // ['7', '12'] is sent as [7, 12]. As strings they would never match there.
    const isDone = await run('add', () => addMembers(groupId, chosen.map(Number)), 'Add failed', {
      whyNot: 'Could not add the selected members.',
    });
    // After a failure the sheet stays open with the choice intact, so the user can try again.
    if (isDone) onClose();
  };
  // Two chosen people give "Add (2)". With none, the label is plain and the button is disabled.
  const addLabel = chosen.length ? `Add (${chosen.length})` : 'Add';

  return (
    <PickerSheet
      title="Add members"
      onClose={() => !adding && onClose()}
      footer={
        <SavingContext value={adding}>
          <View style={styles.buttons}>
            <Button title="Cancel" kind="secondary" style={styles.button} onPress={onClose} />
            <Button
              title={adding ? 'Adding…' : addLabel}
              disabled={!chosen.length}
              style={styles.button}
              onPress={add}
            />
          </View>
        </SavingContext>
      }
      list={{ ...rowsOfQuery(users), items: candidatesFor(users.data ?? [], members) }}
      keyOf={userId}
      empty="No one left to add"
      emptyIcon="person-outline"
      renderRow={(user) => (
        <PickRow
          title={userName(user)}
          picture={<Avatar name={userName(user)} imageUrl={personAvatarUrl(user)} size={40} />}
          chosen={chosen.includes(userId(user))}
          disabled={adding}
          onPress={() => setChosen(toggled(chosen, userId(user)))}
        />
      )}
    />
  );
}

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', gap: spacing.md },
  button: { flex: 1 },
});
