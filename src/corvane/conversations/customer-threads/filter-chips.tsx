/*
 * Draws a sideways scrolling row of chips for the channel and, behind a divider, for the read
 * status. It holds no state: the chosen keys come in as props, and a tap reports the new key to
 * the parent, which has to pass it back for the chip to light up.
 */
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';

import { colors, fonts, spacing } from '@/corvane/kit/theme/tokens';

/**
 * The empty key makes 'All' the active chip while no channel is chosen.
 */
const CHANNELS = [
  { key: '', label: 'All' },
  { key: 'sms', label: 'SMS' },
  { key: 'call', label: 'Calls' },
  { key: 'email', label: 'Email' },
  { key: 'facebook', label: 'Facebook' },
  { key: 'instagram', label: 'Instagram' },
  { key: 'tiktok', label: 'TikTok' },
];

/**
 * There is no 'All' here, so tapping the active chip again clears the status.
 */
const STATUSES = [
  { key: 'unread', label: 'Unread' },
  { key: 'read', label: 'Read' },
];

type Props = {
  /** Empty for all. */
  channel: string;
  /** Empty for all. */
  status: string;
  onChannel: (key: string) => void;
  /**
   * With 'unread' active, a tap on 'Unread' reports an empty string and one on 'Read' reports
   * 'read'.
   */
  onStatus: (key: string) => void;
};

/** Which conversations are listed: one channel or all, and those that were read or not. */
export function FilterChips({ channel, status, onChannel, onStatus }: Props) {
  // The `handled` setting lets the first tap reach a chip while the search keyboard is open,
  // instead of just closing it.
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={styles.scroller}
      contentContainerStyle={styles.row}
    >
      {CHANNELS.map(({ key, label }) => (
        <Chip key={key} label={label} active={key === channel} onPress={() => onChannel(key)} />
      ))}
      <View style={styles.divider} />
      {STATUSES.map(({ key, label }) => (
        <Chip
          key={key}
          label={label}
          active={key === status}
          onPress={() => onStatus(key === status ? '' : key)}
        />
      ))}
    </ScrollView>
  );
}

type ChipProps = { label: string; active: boolean; onPress: () => void };

/**
 * The chip is at least 32 points high; `hitSlop` adds 6 above and below, which makes 44 to touch.
 */
const Chip = ({ label, active, onPress }: ChipProps) => (
  <Pressable
    role="button"
    aria-selected={active}
    hitSlop={{ top: 6, bottom: 6 }}
    style={[styles.chip, active && styles.active]}
    onPress={onPress}
  >
    <Text style={[styles.label, active && styles.activeLabel]}>{label}</Text>
  </Pressable>
);

/**
 * A `ScrollView` grows by default. Without `flexGrow: 0` this row would take free height from the
 * list below it.
 */
const styles = StyleSheet.create({
  scroller: { flexGrow: 0, flexShrink: 0 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    paddingHorizontal: spacing.lg,
    paddingBottom: spacing.md,
  },
  divider: { width: 1, height: 20, backgroundColor: colors.border },
  chip: {
    justifyContent: 'center',
    minHeight: 32,
    paddingHorizontal: 14,
    borderRadius: 16,
    borderWidth: 1,
    borderColor: colors.borderSubtle,
    backgroundColor: colors.surface2,
  },
  active: { borderColor: colors.brand, backgroundColor: colors.brand },
  label: { fontFamily: fonts.medium, fontSize: 13, color: colors.textSecondary },
  activeLabel: { color: colors.onBrand },
});
