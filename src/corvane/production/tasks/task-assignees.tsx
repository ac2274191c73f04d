/*
 * Shows the people a task is assigned to in a card. They come with the task itself, while a second
 * request, for the staff of the task's workstation, supplies the roles that withRoles merges in.
 * The card doesn't wait for that request.
 */
import { StyleSheet, Text, View } from 'react-native';

import { recordsOf } from '@/core/api/answers';
import { rowsIn } from '@/corvane/kit/data/list-of';
import { useQuery } from '@/corvane/kit/data/use-query';
import { personAvatarUrl } from '@/corvane/kit/format/person-avatar';
import { colors, spacing } from '@/corvane/kit/theme/tokens';
import { Avatar } from '@/corvane/kit/ui/avatar';
import { Card } from '@/corvane/kit/ui/card';
import { text } from '@/corvane/kit/ui/styles';
import { roleOf, withRoles, type StaffRow } from '@/corvane/records/tasks/assignees';
import { personName, type Task, type TeamMember } from '@/corvane/records/tasks/task';

/** Lists a task's assignees. Renders nothing if there are none. */
export function TaskAssignees({ task }: { task: Task }) {
  // May be missing, in which case the query below gets null instead of a path.
  const { workstation_id } = task;
  // The staff list only adds the assignees' roles. If it can't be loaded, they show without a role.
  const staff = useQuery(
    workstation_id ? 'admin/admins/by-workstation' : null,
    { workstation_id },
    rowsIn<StaffRow>,
  );
  // An empty list stands in until the staff has loaded, so everyone is listed from the start.
  const people = withRoles(recordsOf<TeamMember>(task.assigned_persons), staff.data ?? []);
  // Must stay below useQuery, since React needs the same hooks to run in each render.
  if (people.length === 0) return null;
  return (
    <Card title={people.length === 1 ? 'Assigned to' : `Assignees (${people.length})`}>
      {people.map((person) => (
        <Assignee key={person.id} person={person} />
      ))}
    </Card>
  );
}

function Assignee({ person }: { person: TeamMember }) {
  const { name, lastname, email, user } = person;
  // Kept apart from the detail because only a role is drawn in the success colour. An email in its
  // place stays muted.
  const role = roleOf(person);
  // The role comes first, then the person's own email, then that of the linked user. Empty strings
  // are passed over too.
  const detail = role || email || user?.email;
  return (
    <View style={styles.person}>
      <Avatar name={name} lastname={lastname} imageUrl={personAvatarUrl(person)} size={40} />
      <View style={styles.texts}>
        <Text style={text.name} numberOfLines={1}>
          {personName(person)}
        </Text>
        {!!detail && (
          <Text style={[text.muted, !!role && styles.role]} numberOfLines={1}>
            {detail}
          </Text>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  person: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    paddingVertical: spacing.sm,
  },
  texts: { flex: 1, minWidth: 0 },
  role: { color: colors.success },
});
