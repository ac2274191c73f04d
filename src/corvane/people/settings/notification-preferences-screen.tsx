/*
 * Shows a main switch and three channel chips for each kind of notification, and saves each change
 * as it is made. `NotificationsSection` fetches the groups and also turns them into one flat map
 * of booleans, which `useAutosave` holds. `Preferences` takes titles, descriptions and order from
 * the fetched groups, but reads whether a switch is on from the map. A press travels up through
 * `onChoose`, which changes one key of the map and then starts a save.
 */
import { ScrollView, StyleSheet, Text, View } from 'react-native';

import { errorMessage } from '@/core/api/errors';
import { useActiveWorkstation } from '@/core/spaces/active-workstation';
import { useFetched } from '@/corvane/kit/data/use-fetched';
import type { IconName } from '@/corvane/kit/icons/icon';
import { spacing } from '@/corvane/kit/theme/tokens';
import { Card } from '@/corvane/kit/ui/card';
import { SwitchRow } from '@/corvane/kit/ui/forms/switch-row';
import { useAutosave, type Autosave } from '@/corvane/kit/ui/forms/use-autosave';
import { RecordView } from '@/corvane/kit/ui/record-view';
import { RetryLine } from '@/corvane/kit/ui/retry-line';
import { Screen } from '@/corvane/kit/ui/screen';
import { ScreenHeader } from '@/corvane/kit/ui/screen-header';
import { SectionTitle } from '@/corvane/kit/ui/section-title';
import { Empty } from '@/corvane/kit/ui/state-views';
import { text } from '@/corvane/kit/ui/styles';
import { usePageEnd } from '@/corvane/kit/ui/use-page-end';

import {
  fetchNotificationPreferences,
  updateNotificationPreferences,
  type NotificationPreference,
  type NotificationPreferenceGroup,
} from './api';
import { ChannelChip } from './channel-chip';
import { choiceName, choicesIn, preferencesBody, type Choice } from './notification-preferences';

export function NotificationPreferencesScreen() {
  return (
    <Screen>
      <ScreenHeader title="Notifications" fallbackHref="/settings" />
      <NotificationsSection />
    </Screen>
  );
}

export function NotificationsSection() {
  const query = useFetched(
    ['notification preferences'],
    fetchNotificationPreferences,
    'Could not load notification settings.',
  );
  // Goes into the request body next to the preferences, since `preferencesBody` builds only the
  // `preferences` list.
  const workstation_id = useActiveWorkstation();
  // `useAutosave` runs even while the settings load: a change from the last visit may still be
  // saving, and is newer than the fetched value.
  const choices = useAutosave({
    record: 'notification preferences',
    title: 'Notifications',
    start: choicesIn(query.data ?? []),
    // Passes through `choicesIn` like `start`, so both have the same keys, such as `12 send_sms`.
    read: async () => choicesIn(await fetchNotificationPreferences()),
    // `chosen` must hold every switch, not just the changed ones. From `12 is_enabled` and `12
    // send_sms` alone, `preferencesBody` would make one entry for id 12 with email and push set to
    // false, which would switch them off.
    write: (chosen) =>
      updateNotificationPreferences({ ...preferencesBody(chosen), workstation_id }),
  });
  return (
    <RecordView query={query} loading="Loading notifications…">
      {(groups) => <Preferences groups={groups} choices={choices} />}
    </RecordView>
  );
}

type PreferencesProps = {
  groups: NotificationPreferenceGroup[];
  /**
   * Keyed by `choiceName`. A key that is missing from `fields` counts as off.
   */
  choices: Autosave<Record<string, boolean>>;
};

/**
 * The retry line stands outside the scroll view, so it stays in sight on a long page. Its button
 * calls `save` without setting anything, because the change is already in `fields`. A group with
 * an empty label shows its `module` instead, and one without templates shows just its title.
 */
function Preferences({ groups, choices }: PreferencesProps) {
  const end = usePageEnd();
  const { fields, set, save, status, failure } = choices;

  return (
    <>
      {status === 'error' && (
        <RetryLine
          message={errorMessage(failure, 'Your change is not saved yet.')}
          onRetry={() => void save()}
        />
      )}
      <ScrollView contentContainerStyle={[styles.page, { paddingBottom: end }]}>
        <Text style={[text.muted, styles.intro]}>
          Choose how each event reaches you. Changes save automatically.
          {status === 'saving' && '  ·  Saving…'}
        </Text>
        {groups.length === 0 && <Empty label="No notifications configured yet." />}
        {groups.map(({ module, label, templates }) => (
          <View key={module}>
            <View style={styles.title}>
              <SectionTitle>{label || module}</SectionTitle>
            </View>
            {templates?.map((one) => (
              <Preference
                key={one.id}
                preference={one}
                isChosen={(choice) => !!fields[choiceName(one.id, choice)]}
                onChoose={(choice, value) => {
                  // Names a single key, so pressing SMS for id 12 touches `12 send_sms` and leaves
                  // the other channels alone.
                  set({ [choiceName(one.id, choice)]: value });
                  // `save` takes no value, so the new one has to be set first. It isn't awaited:
                  // progress and failure come back through `status` and `failure`.
                  void save();
                }}
              />
            ))}
          </View>
        ))}
      </ScrollView>
    </>
  );
}

/**
 * The chips, in display order. `is_enabled` is left out because it is the main switch above them.
 * A new channel also has to be added to `CHOICES` and to `preferencesBody`, or it would not be
 * loaded and sent.
 */
const CHANNELS: { name: Choice; label: string; icon: IconName }[] = [
  { name: 'send_email', label: 'Email', icon: 'mail-outline' },
  { name: 'send_push', label: 'Push', icon: 'phone-portrait-outline' },
  { name: 'send_sms', label: 'SMS', icon: 'chatbubble-outline' },
];

type PreferenceProps = {
  preference: NotificationPreference;
  isChosen: (choice: Choice) => boolean;
  onChoose: (choice: Choice, value: boolean) => void;
};

/**
 * Switching a notification off doesn't erase its channels. With `is_enabled` false and
 * `send_email` true, the Email chip looks inactive and is disabled, but the stored true remains,
 * so the chip is active again once the main switch is back on.
 */
function Preference({ preference, isChosen, onChoose }: PreferenceProps) {
  const { name, description } = preference;
  const isEnabled = isChosen('is_enabled');
  return (
    <Card>
      <SwitchRow
        label={name ?? ''}
        detail={description ?? undefined}
        value={isEnabled}
        onChange={(value) => onChoose('is_enabled', value)}
      />
      <View style={styles.channels} role="group" aria-label={name ?? undefined}>
        {CHANNELS.map((channel) => (
          <ChannelChip
            key={channel.name}
            label={channel.label}
            icon={channel.icon}
            active={isEnabled && isChosen(channel.name)}
            disabled={!isEnabled}
            onPress={() => onChoose(channel.name, !isChosen(channel.name))}
          />
        ))}
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  page: { paddingTop: spacing.sm },
  intro: { marginHorizontal: spacing.lg, marginBottom: spacing.lg },
  title: { marginHorizontal: spacing.lg, marginTop: spacing.sm, marginBottom: spacing.sm },
  channels: { flexDirection: 'row', gap: spacing.sm, marginBottom: spacing.xs },
});
