/*
 * Draws a row of three equally wide buttons that hand the opportunity's contact to the functions
 * of `useReach`. The contact is worked out once per render and shared by all three, and a button
 * is disabled when the phone number or e-mail it needs is absent. Each press passes the whole
 * person, not just the number or address.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { Icon, type IconName } from '@/corvane/kit/icons/icon';
import { colors, fonts, radius, spacing } from '@/corvane/kit/theme/tokens';
import { uiStyles } from '@/corvane/kit/ui/styles';
import { useReach } from '@/corvane/records/contacts/use-reach';
import type { Opportunity } from '@/corvane/records/opportunities/opportunity';

import { opportunityPerson } from '../opportunity-person';

/** Buttons to call, e-mail or text the contact of an opportunity. */
export function QuickActions({ opportunity }: { opportunity: Opportunity }) {
  // Without a contact, the empty object makes the lookups below undefined, so all three buttons
  // are shown disabled and the row keeps its layout.
  const person = opportunityPerson(opportunity) ?? {};
  const { call, mail, write } = useReach();
  // Call and SMS both depend on this. An empty string counts as no number.
  const hasPhone = !!person.phone;
  // A null or missing e-mail falls back on that of the contact's user, so a contact with only a
  // user e-mail keeps the button enabled.
  const hasEmail = !!(person.email ?? person.user?.email);
  return (
    <View style={styles.row}>
      <QuickAction
        icon="call-outline"
        label="Call"
        disabled={!hasPhone}
        onPress={() => call(person)}
      />
      <QuickAction
        icon="mail-outline"
        label="Email"
        disabled={!hasEmail}
        onPress={() => mail(person)}
      />
      <QuickAction
        icon="chatbubble-outline"
        label="SMS"
        disabled={!hasPhone}
        onPress={() => write(person)}
      />
    </View>
  );
}

type Props = { icon: IconName; label: string; disabled: boolean; onPress: () => void };

/**
 * `disabled` both blocks the press and dims the button, so the handlers above need no check of
 * their own.
 */
function QuickAction({ icon, label, disabled, onPress }: Props) {
  return (
    <Pressable
      role="button"
      disabled={disabled}
      style={({ pressed }) => [
        styles.action,
        pressed && uiStyles.pressed,
        disabled && styles.disabled,
      ]}
      onPress={onPress}
    >
      <Icon name={icon} size={18} />
      <Text style={styles.label}>{label}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    gap: spacing.sm,
    paddingHorizontal: spacing.lg,
    paddingVertical: spacing.sm,
  },
  action: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.sm,
    minHeight: 44,
    borderRadius: radius.md,
    borderWidth: 1,
    borderColor: colors.borderSubtle,
    backgroundColor: colors.surface2,
  },
  disabled: { opacity: 0.4 },
  label: { fontFamily: fonts.medium, fontSize: 13, lineHeight: 19, color: colors.text },
});
