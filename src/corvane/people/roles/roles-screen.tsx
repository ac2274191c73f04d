/*
 * Lists the roles with the number of modules each one grants, and opens a role's own screen when
 * its card is pressed. Users who may manage roles also get a button that opens the form for a new
 * one. The only state kept here is whether that form is open; the list comes from the roles query.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { rowsOfQuery } from '@/corvane/kit/data/row-source';
import { Icon } from '@/corvane/kit/icons/icon';
import { useRouter } from '@/corvane/kit/navigation/router';
import { useCanManageRoles } from '@/corvane/kit/session/roles';
import { colors } from '@/corvane/kit/theme/tokens';
import { IconButton } from '@/corvane/kit/ui/icon-button';
import { ListCard } from '@/corvane/kit/ui/list-card';
import { RowList } from '@/corvane/kit/ui/row-list';
import { Screen } from '@/corvane/kit/ui/screen';
import { ScreenHeader } from '@/corvane/kit/ui/screen-header';
import { text } from '@/corvane/kit/ui/styles';

import { grantedModules, roleTitle } from './role';
import { RoleForm } from './role-form';
import { useRoles } from './use-roles';

export function RolesScreen() {
  const router = useRouter();
  // Decides only whether the add button is shown. The list and the links to the roles don't depend
  // on it.
  const mayManage = useCanManageRoles();
  const roles = useRoles();
  // Controls whether the form is mounted, not just whether it is visible, because `RoleForm`
  // expects to exist only while it is open.
  const [creating, setCreating] = useState(false);
  return (
    <Screen>
      <ScreenHeader
        title="Roles"
        fallbackHref="/settings"
        right={
          mayManage && (
            <IconButton icon="add" label="New role" circled onPress={() => setCreating(true)} />
          )
        }
      />
      <RowList
        list={rowsOfQuery(roles)}
        loading="Loading roles…"
        empty="No roles found"
        emptyIcon="ribbon-outline"
        renderRow={(role) => (
          <ListCard onPress={() => router.push(`/roles/${role.id}`)}>
            <View style={styles.texts}>
              <Text style={text.name} numberOfLines={1}>
                {roleTitle(role)}
              </Text>
              <Text style={text.muted}>{grantedModules(role)}</Text>
            </View>
            <Icon name="chevron-forward" size={18} color={colors.textMuted} />
          </ListCard>
        )}
      />
      {creating && <RoleForm onClose={() => setCreating(false)} />}
    </Screen>
  );
}

/**
 * The texts take the width that the chevron leaves. With `minWidth: 0` they can become narrower
 * than their content, so a long name is cut off instead of pushing the icon out.
 */
const styles = StyleSheet.create({ texts: { flex: 1, minWidth: 0 } });
