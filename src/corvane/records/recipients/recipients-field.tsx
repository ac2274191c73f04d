import { StyleSheet, Text, View } from 'react-native';

import { colors, spacing } from '@/corvane/kit/theme/tokens';
import { Button } from '@/corvane/kit/ui/button';
import { TextField } from '@/corvane/kit/ui/forms/text-field';
import { IconButton } from '@/corvane/kit/ui/icon-button';
import { PickRow } from '@/corvane/kit/ui/pick-row';
import { text } from '@/corvane/kit/ui/styles';

import type { RecipientGroup, Recipients } from './recipients';

type Props = { recipients: Recipients; groups: Record<RecipientGroup, string> };

/** Lists a document's email recipients with checkboxes, and has a field to add more addresses. */
export function RecipientsField({ recipients, groups }: Props) {
  const { rows, typed, error, type, add, toggle, remove } = recipients;
  return (
    <>
      {rows.length === 0 && (
        <Text style={[text.muted, styles.none]}>No recipients yet. Add an email below.</Text>
      )}
      {rows.map((row) => (
        <View key={row.email} style={styles.row}>
          <View style={styles.address}>
            <PickRow
              title={row.email}
              titleLines={2}
              subtitle={groups[row.group]}
              chosen={row.ticked}
              onPress={() => toggle(row)}
            />
          </View>
          <View style={styles.remove}>
            <IconButton
              atEdge
              icon="trash-outline"
              color={colors.danger}
              label={`Remove ${row.email}`}
              onPress={() => remove(row)}
            />
          </View>
        </View>
      ))}
      <View style={styles.entry}>
        <View style={styles.address}>
          <TextField
            aria-label="Add another email"
            kind="email"
            placeholder="Add another email…"
            returnKeyType="done"
            submitBehavior="submit"
            value={typed}
            onChangeText={type}
            onSubmitEditing={() => add()}
          />
        </View>
        <Button title="+ Add" kind="secondary" style={styles.add} onPress={() => add()} />
      </View>
      {error && (
        <Text role="alert" style={[text.small, styles.error]}>
          {error}
        </Text>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  none: { marginBottom: spacing.lg },
  row: { flexDirection: 'row', alignItems: 'center' },
  address: { flex: 1 },
  // The remove button has the same bottom margin as the address beside it, so that both are centred.
  remove: { marginBottom: spacing.sm },
  entry: { flexDirection: 'row', gap: spacing.sm, marginTop: spacing.sm },
  // The "+ Add" button has the bottom margin of the text field beside it, so that both line up.
  add: { marginBottom: spacing.lg },
  error: { marginTop: -spacing.sm, marginBottom: spacing.md, color: colors.danger },
});
