/*
 * Lays out a role's permissions as a table with a row for each module and a column for each right.
 * The rows, the save state and the toggle all come from useRights, so the summary at the top and
 * the cells below show the same data. Whether the user may manage roles decides if the cells get a
 * tap handler; without one they are read-only.
 */
import { ScrollView, StyleSheet, Text, View } from 'react-native';

import { Icon } from '@/corvane/kit/icons/icon';
import { useCanManageRoles } from '@/corvane/kit/session/roles';
import { colors, spacing, tabBarSpace } from '@/corvane/kit/theme/tokens';
import { text } from '@/corvane/kit/ui/styles';

import { CELL_WIDTH, RightCell } from './right-cell';
import { isGranted, moduleLabel, RIGHTS, rightsSummary, type Role } from './role';
import { useRights } from './use-rights';

/**
 * A table of a role's permissions by module. Users who manage roles can tap a permission to change
 * it.
 */
export function PermissionMatrix({ role }: { role: Role }) {
  // Steers the icon, the word beside it, the note at the bottom and the cells' handlers together,
  // so the table never says "Editable" over cells that don't react.
  const mayManage = useCanManageRoles();
  // The save state is asked for by row and right, so saving one permission shows a spinner in its
  // own cell and leaves the others usable. The failure is a single flag for the whole table, and
  // its message doesn't say which permission it concerns.
  const { rows, failed, isSaving, toggle } = useRights(role);
  // Rows are keyed by their place in the list, not by id, because a module without a stored row
  // may have none. Cells are keyed by right, which is unique within a row.
  return (
    <>
      <View style={styles.top}>
        <View style={styles.head}>
          <Text style={[text.detail, styles.label]}>{rightsSummary(rows)}</Text>
          <Icon
            name={mayManage ? 'create-outline' : 'lock-closed-outline'}
            size={14}
            color={colors.textSecondary}
          />
          <Text style={text.detail}>{mayManage ? 'Editable' : 'Read-only'}</Text>
        </View>
        <View style={styles.failurePlace}>
          {failed && (
            <Text style={[text.small, styles.failure]} role="alert" numberOfLines={1}>
              Could not save permission. You may not have access.
            </Text>
          )}
        </View>
        <View style={styles.row}>
          <Text style={[text.caption, styles.label]}>Module</Text>
          {RIGHTS.map((right) => (
            <Text key={right} style={[text.caption, styles.column]}>
              {right}
            </Text>
          ))}
        </View>
      </View>
      <ScrollView contentContainerStyle={styles.content}>
        {rows.map((row, place) => (
          <View key={place} style={[styles.row, styles.module]}>
            <Text style={[text.smallName, styles.label]} numberOfLines={1}>
              {moduleLabel(row)}
            </Text>
            {RIGHTS.map((right) => (
              <RightCell
                key={right}
                module={moduleLabel(row)}
                right={right}
                granted={isGranted(row, right)}
                busy={isSaving(row, right)}
                onToggle={mayManage ? () => toggle(row, right) : undefined}
              />
            ))}
          </View>
        ))}
        <Text style={[text.small, styles.note]}>
          C = Create · R = Read · U = Update · D = Delete{mayManage && ' · tap to toggle'}
        </Text>
      </ScrollView>
    </>
  );
}

/**
 * The headings and the cells sit in separate containers. They line up because both have the same
 * horizontal padding, each column is CELL_WIDTH wide, and the label takes whatever width is left.
 * Changing one of these on one side only would shift the columns.
 */
const styles = StyleSheet.create({
  // The table's head doesn't scroll, so that a save error stays visible in a long table.
  top: { paddingHorizontal: spacing.lg },
  content: { paddingHorizontal: spacing.lg, paddingBottom: tabBarSpace },
  head: { flexDirection: 'row', alignItems: 'center', gap: 6, paddingTop: spacing.sm },
  // Space reserved for an error message, so that the cells below don't move when it appears.
  failurePlace: { minHeight: 18 },
  failure: { color: colors.danger },
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 36 },
  module: {
    minHeight: 46,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.borderSubtle,
  },
  label: { flex: 1, minWidth: 0 },
  column: { width: CELL_WIDTH, textAlign: 'center' },
  note: { marginTop: spacing.lg, textAlign: 'center' },
});
