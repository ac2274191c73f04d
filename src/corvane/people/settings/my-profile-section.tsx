/*
 * Shows the user's own profile as an editable form, without a screen or header around it. The
 * profile and the edits come from separate hooks: the form's hook supplies the changes, and
 * `shownText` combines them with the loaded profile for each field. The password card takes no
 * part in saving the profile.
 */
import { StyleSheet, View } from 'react-native';

import { personAvatarUrl } from '@/corvane/kit/format/person-avatar';
import { spacing } from '@/corvane/kit/theme/tokens';
import { Avatar } from '@/corvane/kit/ui/avatar';
import { Button } from '@/corvane/kit/ui/button';
import { FormScroll } from '@/corvane/kit/ui/forms/form-page';
import { TextField } from '@/corvane/kit/ui/forms/text-field';
import { RecordView } from '@/corvane/kit/ui/record-view';

import type { MyProfile } from './api';
import { FieldsCard } from './fields-card';
import { PasswordCard } from './password-card';
import { PROFILE_CARDS, shownText } from './profile-fields';
import { useOwnProfile, useProfileForm } from './use-profile-form';

/**
 * Calling the hook within the props is allowed because it runs on each render, with no condition
 * before it.
 */
export function MyProfileSection() {
  return (
    <RecordView query={useOwnProfile()} loading="Loading profile…">
      {(profile) => <ProfileForm profile={profile} />}
    </RecordView>
  );
}

function ProfileForm({ profile }: { profile: MyProfile }) {
  // This hook is called without the profile, so the loaded one has to be passed to `shownText`
  // along with the changes.
  const form = useProfileForm();
  // Read from the loaded profile, so the avatar doesn't follow unsaved edits to the name.
  const { person } = profile;
  // The text of each input is worked out again in each render, so a keystroke stays visible only
  // because `form.change` records it under the field's name. That name must therefore be the same
  // one that `shownText` gets.
  return (
    <FormScroll>
      <View style={styles.picture}>
        <Avatar
          name={person?.name}
          lastname={person?.lastname}
          imageUrl={personAvatarUrl(person)}
          size={72}
        />
      </View>
      {PROFILE_CARDS.map(({ title, fields }) => (
        <FieldsCard key={title} title={title}>
          {fields.map(({ name, ...field }) => (
            <TextField
              key={name}
              {...field}
              value={shownText(profile, form.changes, name)}
              onChangeText={(typed) => form.change(name, typed)}
            />
          ))}
        </FieldsCard>
      ))}
      <View style={styles.save}>
        <Button
          title={form.saving ? 'Saving…' : 'Save changes'}
          disabled={!form.changed}
          busy={form.saving}
          onPress={form.save}
        />
      </View>
      <PasswordCard />
    </FormScroll>
  );
}

const styles = StyleSheet.create({
  picture: { alignItems: 'center', marginBottom: spacing.lg },
  save: { marginBottom: spacing.xl },
});
