import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { apiError } from '@/core/api/errors';
import { showAlert } from '@/core/device/dialogs';
import { SavingContext } from '@/core/ui/saving-context';
import { useOneAtATime } from '@/core/ui/use-one-at-a-time';
import { spacing } from '@/corvane/kit/theme/tokens';
import { Button } from '@/corvane/kit/ui/button';
import { TextField } from '@/corvane/kit/ui/forms/text-field';

import { saveGroupInfo } from './group-api';

type Props = {
  groupId: string;
  name: string;
  description: string;
  onSaved: () => Promise<unknown>;
  onClose: () => void;
};

export function GroupInfoForm({ groupId, onSaved, onClose, ...initial }: Props) {
  const [name, setName] = useState(initial.name);
  const [description, setDescription] = useState(initial.description);
  const { busy: saving, run } = useOneAtATime();

  const save = async () => {
    const info = { name: name.trim(), description: description.trim() };
    if (!info.name) return showAlert('Name required', 'The group name cannot be empty.');
    try {
      await saveGroupInfo(groupId, info);
    } catch (failure) {
      return showAlert('Update failed', apiError(failure, 'The group could not be updated.'));
    }
    await onSaved();
    onClose();
  };

  return (
    <SavingContext value={saving}>
      <View style={styles.form}>
        <TextField
          value={name}
          onChangeText={setName}
          placeholder="Group name"
          aria-label="Group name"
          autoFocus
        />
        <TextField
          value={description}
          onChangeText={setDescription}
          placeholder="Add a description"
          aria-label="Description"
          multiline
        />
        <View style={styles.buttons}>
          <Button title="Cancel" kind="secondary" style={styles.button} onPress={onClose} />
          <Button
            title={saving ? 'Saving…' : 'Save'}
            style={styles.button}
            onPress={() => run(save)}
          />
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
