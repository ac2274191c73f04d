/*
 * Runs role changes, removals and leaving as jobs of one group. The key of the running job is the
 * state that the rest reads: it tells which member is changing and whether the user is leaving.
 * `manage` opens a menu, and its choices start the role change or the removal.
 */
import { showAlert } from '@/core/device/dialogs';
import { useJobs } from '@/corvane/kit/data/use-jobs';

import { memberName, type GroupMember } from './group';
import { leaveGroup, removeMember, setMemberRole } from './group-api';

/** Actions on a chat group: manage a member (for admins), or leave the group. */
export function useGroupChanges(id: string, title: string, members: GroupMember[]) {
  const { running, run } = useJobs(`chat group ${id}`, title);
  // Role change and removal share this key, so person 7 is busy under 'member 7' during either.
  const jobOf = ({ person_id }: GroupMember) => `member ${person_id}`;

  const changeRole = (member: GroupMember) => {
    const { person_id, is_admin } = member;
    const admins = members.filter((one) => one.is_admin).length;
    // Keeps at least one admin among the given members: with one admin the demotion stops here,
    // with two it goes on. Promotions pass, since `is_admin` is not set for them.
    if (is_admin && admins <= 1) {
      return showAlert(
        'Cannot remove admin',
        'This is the only admin. Promote another member first.',
      );
    }
    const change = () => setMemberRole(id, person_id, is_admin ? 'member' : 'admin');
    void run(jobOf(member), change, 'Role change failed', {
      whyNot: 'The member role could not be changed.',
    });
  };

  const remove = (member: GroupMember) =>
    void run(jobOf(member), () => removeMember(id, member.person_id), 'Remove failed', {
      whyNot: 'The member could not be removed.',
      ask: {
        title: 'Remove member',
        message: `Remove ${memberName(member)} from this group?`,
        action: 'Remove',
        destructive: true,
      },
    });

  return {
    isChanging: (member: GroupMember) => running === jobOf(member),
    isLeaving: running === 'leave',
    manage: (member: GroupMember) => {
      // Any running job blocks the menu, including one for another member or for leaving.
      if (running) return;
      showAlert(memberName(member), undefined, [
        {
          text: member.is_admin ? 'Remove admin' : 'Make admin',
          onPress: () => changeRole(member),
        },
        { text: 'Remove from group', style: 'destructive', onPress: () => remove(member) },
        { text: 'Cancel', style: 'cancel' },
      ]);
    },
    /** Resolves to whether the user left the group. */
    leave: () =>
      run('leave', () => leaveGroup(id), 'Leave failed', {
        whyNot: 'You could not leave the group.',
        ask: {
          title: 'Leave group',
          message: `Leave "${title}"? You will stop receiving its messages.`,
          action: 'Leave',
          destructive: true,
        },
      }),
  };
}
