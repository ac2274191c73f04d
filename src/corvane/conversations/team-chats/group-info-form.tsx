/*
 * Edits the name and description of a chat group. The draft hook holds the field values, starting
 * from the given group, and its `saving` flag goes both to the context around the form and to the
 * label of the Save button. Save checks the name first and only then hands over to the draft's own
 * save, while Cancel goes straight to the draft's close.
 */
import { StyleSheet, View } from 'react-native';

import { showAlert } from '@/core/device/dialogs';
import { SavingContext } from '@/core/ui/saving-context';
import type { ChatGroup } from '@/corvane/kit/messaging/records';
import { spacing } from '@/corvane/kit/theme/tokens';
import { Button } from '@/corvane/kit/ui/button';
import { TextField } from '@/corvane/kit/ui/forms/text-field';
import { useFormDraft } from '@/corvane/kit/ui/forms/use-form-draft';

import { groupRecord } from './group-api';

type Props = { id: string; group: ChatGroup; onClose: () => void };

export function GroupInfoForm({ id, group, onClose }: Props) {
  const form = useFormDraft({
    place: `group ${id}`,
    title: 'Group info',
    about: group.name ?? undefined,
    start: group,
    record: groupRecord(id),
    whyNot: 'The group could not be updated.',
    alertTitle: 'Update failed',
    onClose,
  });
  const { saving } = form;

  const save = async () => {
    // A name of nothing but spaces trims to an empty string, so '   ' counts as missing just like
    // an absent field. The alert is shown and `form.save()` is not reached.
    if (!form.fields.name?.trim()) {
      return showAlert('Name required', 'The group name cannot be empty.');
    }
    await form.save();
  };

  return (
    <SavingContext value={saving}>
      <View style={styles.form}>
        <TextField
          {...form.text('name')}
          placeholder="Group name"
          aria-label="Group name"
          autoFocus
        />
        <TextField
          {...form.text('description')}
          placeholder="Add a description"
          aria-label="Description"
          multiline
        />
        <View style={styles.buttons}>
          <Button title="Cancel" kind="secondary" style={styles.button} onPress={form.close} />
          <Button title={saving ? 'Saving…' : 'Save'} style={styles.button} onPress={save} />
        </View>
      </View>
    </SavingContext>
  );
}

const styles = StyleSheet.create({
  form: { alignSelf: 'stretch', marginTop: spacing.sm },
  buttons: { flexDirection: 'row', gap: spacing.md },
  button: { flex: 1 },
});
