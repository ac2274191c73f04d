/*
 * Draws a horizontally scrolling row of chips, one for each mail folder, with a badge where the
 * folder's count is above zero. It keeps no state: the caller passes the current folder and the
 * counts, and a tap hands the folder's id back. The same id therefore links the list, the
 * highlight, the badge and the callback.
 */
import { Pressable, ScrollView, StyleSheet, Text } from 'react-native';

import { Icon, type IconName } from '@/corvane/kit/icons/icon';
import { colors, fonts, spacing } from '@/corvane/kit/theme/tokens';

/**
 * The order here is the order on screen. Each id has to match the keys of the counts and the
 * values of the folder prop.
 */
export const FOLDER_ITEMS: { id: string; name: string; icon: IconName }[] = [
  { id: 'ALL_INBOX', name: 'All Inbox', icon: 'albums-outline' },
  { id: 'INBOX', name: 'Inbox', icon: 'mail-outline' },
  { id: 'STARRED', name: 'Starred', icon: 'star-outline' },
  { id: 'SENT', name: 'Sent', icon: 'send-outline' },
  { id: 'DRAFT', name: 'Drafts', icon: 'document-text-outline' },
  { id: 'SPAM', name: 'Spam', icon: 'alert-circle-outline' },
  { id: 'TRASH', name: 'Trash', icon: 'trash-outline' },
];

type Props = {
  folder: string;
  /**
   * Keyed by folder id. A folder may be absent: undefined > 0 is false, so it shows no badge, just
   * as with 0.
   */
  counts: Record<string, number>;
  /**
   * Also called for a chip that is already active. The highlight moves only once the caller passes
   * the new folder back in.
   */
  onSelect: (id: string) => void;
};

/** The folders of a mailbox, each with how much is new in it. */
export const FolderChips = ({ folder, counts, onSelect }: Props) => (
  <ScrollView
    horizontal
    showsHorizontalScrollIndicator={false}
    keyboardShouldPersistTaps="handled"
    role="tablist"
    style={styles.scroller}
    contentContainerStyle={styles.row}
  >
    {FOLDER_ITEMS.map(({ id, name, icon }) => {
      const active = id === folder;
      const ink = active ? colors.onBrand : colors.text;
      return (
        <Pressable
          key={id}
          role="tab"
          aria-selected={active}
          hitSlop={{ top: 6, bottom: 6 }}
          style={[styles.chip, active && styles.active]}
          onPress={() => onSelect(id)}
        >
          <Icon name={icon} size={14} color={ink} />
          <Text style={[styles.name, { color: ink }]}>{name}</Text>
          {counts[id]! > 0 && (
            <Text style={[styles.count, active && styles.activeCount]}>{counts[id]}</Text>
          )}
        </Pressable>
      );
    })}
  </ScrollView>
);

/**
 * A ScrollView grows and shrinks by default, so the scroller turns both off to keep the height of
 * its chips. Each radius is half a height, 17 of 34 and 9 of 18, which gives round ends. With the
 * chip's hitSlop of 6 above and below, the touch area is at least 46 high.
 */
const styles = StyleSheet.create({
  scroller: { flexGrow: 0, flexShrink: 0 },
  row: { gap: spacing.sm, paddingHorizontal: spacing.lg, paddingBottom: spacing.md },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    minHeight: 34,
    paddingHorizontal: spacing.md,
    borderRadius: 17,
    borderWidth: 1,
    borderColor: colors.borderSubtle,
    backgroundColor: colors.surface2,
  },
  active: { borderColor: colors.brand, backgroundColor: colors.brand },
  name: { fontFamily: fonts.medium, fontSize: 13 },
  count: {
    minWidth: 18,
    paddingHorizontal: 5,
    borderRadius: 9,
    overflow: 'hidden',
    backgroundColor: colors.surface4,
    fontFamily: fonts.semibold,
    fontSize: 11,
    lineHeight: 18,
    textAlign: 'center',
    color: colors.text,
  },
  activeCount: { backgroundColor: colors.onBrand },
});
