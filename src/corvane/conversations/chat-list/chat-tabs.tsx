/*
 * Draws the category tabs of the chat list with their counts and reports a press through
 * `onSelect`. It keeps no state: the parent owns the active filter and passes it back in.
 */
import { Pressable, StyleSheet, Text } from 'react-native';

import { colors, fonts, spacing } from '@/corvane/kit/theme/tokens';
import { ChipRow } from '@/corvane/kit/ui/chip-row';

import type { ChatFilter, countChats } from './chat-list';

/**
 * Apart from "all", each key must also be a field of what countChats returns, since the count is
 * looked up by it.
 */
const TABS = [
  ['all', 'All'],
  ['team', 'Team'],
  ['clients', 'Clients'],
  ['orders', 'Orders'],
  ['rooms', 'Rooms'],
] as const;

type Props = {
  /** The active filter. No tab is highlighted for a filter without a tab, such as "unread". */
  filter: ChatFilter;
  counts: ReturnType<typeof countChats>;
  onSelect: (filter: ChatFilter) => void;
};

export function ChatTabs({ filter, counts, onSelect }: Props) {
  return (
    <ChipRow role="tablist" style={styles.scroller} contentContainerStyle={styles.row}>
      {TABS.map(([key, label]) => {
        // "All" has no total of its own, and 0 leaves the label bare: 3 orders give "Orders 3",
        // none give "Orders".
        const count = key === 'all' ? 0 : counts[key];
        const active = key === filter;
        return (
          <Pressable
            key={key}
            role="tab"
            aria-selected={active}
            style={[styles.tab, active && styles.active]}
            onPress={() => onSelect(key)}
          >
            <Text style={[styles.label, active && styles.activeLabel]}>
              {count > 0 ? `${label} ${count}` : label}
            </Text>
          </Pressable>
        );
      })}
    </ChipRow>
  );
}

/**
 * Inactive tabs have a transparent border of the same width, so labels don't shift when the active
 * tab changes.
 */
const styles = StyleSheet.create({
  scroller: { marginTop: spacing.xs },
  row: { gap: spacing.lg, paddingBottom: 0 },
  tab: { paddingVertical: 10, borderBottomWidth: 2, borderBottomColor: 'transparent' },
  active: { borderBottomColor: colors.brand },
  label: { fontFamily: fonts.medium, fontSize: 14, lineHeight: 20, color: colors.textMuted },
  activeLabel: { color: colors.text },
});
