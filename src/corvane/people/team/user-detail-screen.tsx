/*
 * Shows one staff member's profile, with a button for super admins that opens the edit form over
 * it. The id comes from the route, and one query loads the member for both the profile and the
 * form. RecordView handles loading, failure and a missing member, while the top bar lies outside
 * it and so stays usable in each of those states.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useRouteId } from '@/core/navigation/route-params';
import { useGoBack } from '@/corvane/kit/navigation/use-go-back';
import { useIsSuperAdmin } from '@/corvane/kit/session/roles';
import { colors } from '@/corvane/kit/theme/tokens';
import {
  GlassCircleButton,
  GlassTopBar,
  useGlassTopBarHeight,
} from '@/corvane/kit/ui/glass-top-bar';
import { NotFound } from '@/corvane/kit/ui/not-found';
import { RecordView } from '@/corvane/kit/ui/record-view';

import { useMember } from './use-team';
import { UserForm } from './user-form';
import { UserProfile } from './user-profile';

export function UserDetailScreen() {
  const id = useRouteId();
  if (!id) return <NotFound title="Profile" message="User not found." fallbackHref="/users" />;
  // The key remounts the screen for another id, so `editing` starts as false again and a form
  // opened for one member can't carry over to the next.
  return <UserDetail key={id} id={id} />;
}

function UserDetail({ id }: { id: number }) {
  const goBack = useGoBack('/users');
  const mayEdit = useIsSuperAdmin();
  const query = useMember(id);
  const [editing, setEditing] = useState(false);
  const member = query.data;
  // Adds space for the top bar above an error message. The profile itself already leaves that
  // space.
  const barHeight = useGlassTopBarHeight();
  // Only a null member rules the space out. An undefined one passes the strict comparison, so an
  // error without any loaded data is moved below the bar as well.
  const isToldAbove = member !== null && query.error !== null && !query.refreshing;
  return (
    <View style={[styles.screen, isToldAbove && { paddingTop: barHeight }]}>
      <RecordView query={query} loading="Loading profile…" missing="User not found.">
        {(loaded) => <UserProfile member={loaded} />}
      </RecordView>
      <GlassTopBar
        title="Profile"
        onBack={goBack}
        right={
          mayEdit &&
          member && (
            <GlassCircleButton
              icon="create-outline"
              label="Edit user"
              onPress={() => setEditing(true)}
            />
          )
        }
      />
      {editing && member && <UserForm user={member} onClose={() => setEditing(false)} />}
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: colors.bg } });
