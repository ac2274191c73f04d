/*
 * Draws three equal buttons to call, mail or text the person of a deal. The addresses and the
 * actions come from useReach; this code decides which buttons can be pressed.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { Icon, type IconName } from '@/corvane/kit/icons/icon';
import { colors, fonts, radius, spacing } from '@/corvane/kit/theme/tokens';
import { uiStyles } from '@/corvane/kit/ui/styles';
import type { Opportunity } from '@/corvane/records/deals/deal';

import { useReach } from './use-reach';

/** The ways to reach the person that a deal is with. */
export function QuickActions({ deal }: { deal: Opportunity }) {
  // One phone number serves both Call and SMS, so without it both are disabled, while Email
  // depends on the email alone. An empty string counts as missing, just like null.
  const { phone, email, call, mail, write } = useReach(deal);
  return (
    <View style={styles.row}>
      <QuickAction icon="call-outline" label="Call" disabled={!phone} onPress={call} />
      <QuickAction icon="mail-outline" label="Email" disabled={!email} onPress={mail} />
      <QuickAction icon="chatbubble-outline" label="SMS" disabled={!phone} onPress={write} />
    </View>
  );
}

type Props = { icon: IconName; label: string; disabled: boolean; onPress: () => void };

/**
 * A button that can't be used is faded but keeps its place, so the row looks the same for each
 * deal.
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

/**
 * The equal flex gives each action a third of the row, whatever the length of its label.
 */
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
  label: { fontFamily: fonts.medium, fontSize: 13, color: colors.text },
});
