/*
 * Loads a chat group by the id in the route and lists its members between a header about the group
 * and a button to leave it. One fetch supplies the group, the members and whether the user is an
 * admin. Member changes and leaving go through the group changes hook, whose running job marks the
 * matching row or the button as busy. The sheet for adding members lies over the list while
 * `adding` is set.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { errorMessage } from '@/core/api/errors';
import { useRouteId, useRouteTexts } from '@/core/navigation/route-params';
import { personIdOf } from '@/core/session/person';
import { rowsOfQuery } from '@/corvane/kit/data/row-source';
import { useFetched } from '@/corvane/kit/data/use-fetched';
import { useNavigation, useRouter } from '@/corvane/kit/navigation/router';
import { useAuth } from '@/corvane/kit/session/use-auth';
import { colors, spacing } from '@/corvane/kit/theme/tokens';
import { Button } from '@/corvane/kit/ui/button';
import { GlassTopBar, useGlassTopBarHeight } from '@/corvane/kit/ui/glass-top-bar';
import { NotFound } from '@/corvane/kit/ui/not-found';
import { RowList } from '@/corvane/kit/ui/row-list';

import { AddMembersSheet } from './add-members-sheet';
import { loadGroup } from './group-api';
import { GroupHeader } from './group-header';
import { MemberRow } from './member-row';
import { useGroupChanges } from './use-group-changes';

/** The profile of a chat group, with its members. Its admins can edit both. */
export function GroupProfileScreen() {
  const id = useRouteId();
  // The profile is a component of its own, so its hooks run only when there is an id to load.
  return id ? (
    <GroupProfile id={String(id)} />
  ) : (
    <NotFound title="Group" message="Group not found" fallbackHref="/messages" />
  );
}

function GroupProfile({ id }: { id: string }) {
  const { name } = useRouteTexts();
  const router = useRouter();
  const navigation = useNavigation();
  const me = personIdOf(useAuth().user);
  const barHeight = useGlassTopBarHeight();
  const [adding, setAdding] = useState(false);
  const profile = useFetched(
    ['chat group', id],
    () => loadGroup(id),
    (failure) => errorMessage(failure, 'Could not load the group.'),
  );
  // Until the data arrives the user counts as a non-admin of a group without members, so no admin
  // actions are offered too early.
  const { group, members = [], isAdmin = false } = profile.data ?? {};
  // A loaded name wins, then the name from the route, then a fixed word. With the route name
  // 'Drivers' the title reads 'Drivers' during loading, and it stays so if the loaded name is only
  // spaces, since that trims to an empty string.
  const title = group?.name?.trim() || name || 'Group';

  const changes = useGroupChanges(id, title, members);

  const leave = async () => {
    // Leaving may be declined or fail, and then the screen stays. The focus check covers a user
    // who has moved on to another screen while the request ran, and who should not be pulled away
    // from it.
    if (!(await changes.leave()) || !navigation.isFocused()) return;
    // Remove the group's chat and profile from the back stack, since the user has left the group.
    if (router.canDismiss()) router.dismissAll();
    router.replace('/messages');
  };

  // The header's content and the leave button wait for `group`, while the bar height is padded
  // from the start. Ids are compared as strings, so 104 and '104' are the same person. Rows get
  // `onManage` only for an admin.
  return (
    <View style={styles.screen}>
      <RowList
        list={rowsOfQuery({ ...profile, data: members })}
        keyOf={({ person_id }) => person_id}
        loading="Loading group…"
        empty="No members"
        emptyIcon="people-outline"
        bottomSpace={spacing.xxl}
        header={
          <View style={{ paddingTop: barHeight }}>
            {group && (
              <GroupHeader
                id={id}
                group={group}
                title={title}
                photo={group.photo_url ?? ''}
                memberCount={group.member_count ?? members.length}
                isAdmin={isAdmin}
                onAdd={() => setAdding(true)}
              />
            )}
          </View>
        }
        footer={
          group && (
            <Button
              title="Leave group"
              kind="danger"
              icon="log-out-outline"
              busy={changes.isLeaving}
              style={styles.leave}
              onPress={leave}
            />
          )
        }
        renderRow={(member) => (
          <MemberRow
            member={member}
            isMe={String(member.person_id) === String(me)}
            busy={changes.isChanging(member)}
            onManage={isAdmin ? () => changes.manage(member) : undefined}
          />
        )}
      />
      <GlassTopBar title="Group info" />
      {adding && (
        <AddMembersSheet
          groupId={id}
          groupName={title}
          members={members}
          onClose={() => setAdding(false)}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.bg },
  leave: { margin: spacing.lg },
});
