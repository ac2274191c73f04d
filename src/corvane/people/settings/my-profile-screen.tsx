/*
 * Lets users edit their own profile, and change their password in a separate card. The section
 * fetches the profile and gives it to the form, whose hook holds the texts, knows whether they
 * have changed and saves them. The cards and their fields come from `PROFILE_CARDS`, so a field is
 * added there, not in the markup here.
 */
import { StyleSheet, View } from 'react-native';

import { useFetched } from '@/corvane/kit/data/use-fetched';
import { personAvatarUrl } from '@/corvane/kit/format/person-avatar';
import { spacing } from '@/corvane/kit/theme/tokens';
import { Avatar } from '@/corvane/kit/ui/avatar';
import { Button } from '@/corvane/kit/ui/button';
import { FormScroll } from '@/corvane/kit/ui/forms/form-page';
import { TextField } from '@/corvane/kit/ui/forms/text-field';
import { RecordView } from '@/corvane/kit/ui/record-view';
import { Screen } from '@/corvane/kit/ui/screen';
import { ScreenHeader } from '@/corvane/kit/ui/screen-header';

import { fetchMyProfile, type MyProfile } from './api';
import { FieldsCard } from './fields-card';
import { needed } from './needed';
import { PasswordCard } from './password-card';
import { PROFILE_CARDS } from './profile-fields';
import { useProfileForm } from './use-profile-form';

export function MyProfileScreen() {
  return (
    <Screen>
      <ScreenHeader title="My Profile" fallbackHref="/settings" />
      <MyProfileSection />
    </Screen>
  );
}

export function MyProfileSection() {
  // A response without a profile makes `fetchMyProfile` resolve to null. Its promise goes through
  // `needed` first, as the form reads the profile without a null check.
  const query = useFetched(
    ['own profile'],
    () => needed(fetchMyProfile()),
    'Could not load profile.',
  );
  // The form is a component of its own because its hook needs the loaded profile, and a hook must
  // not be called inside a render function like this one.
  return (
    <RecordView query={query} loading="Loading profile…">
      {(profile) => <ProfileForm profile={profile} />}
    </RecordView>
  );
}

function ProfileForm({ profile }: { profile: MyProfile }) {
  const form = useProfileForm(profile);
  // The avatar uses the profile, not the texts in the form, so typing another name doesn't change
  // it.
  const { person } = profile;
  // `name` is taken out of each field's settings because it serves as the key and selects the text
  // to show and change; the rest goes to `TextField` as it is. The save button stays disabled
  // until something has changed. It doesn't cover the password card, which gets nothing from this
  // form.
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
              value={form.texts[name]}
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
