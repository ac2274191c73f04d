/*
 * Shows the rows it is given and reports a tap with the row's number and name. It neither sorts,
 * filters nor checks numbers, so the order comes from the caller and a row without a usable number
 * can still be tapped.
 */
import { FlatList, Pressable, StyleSheet, Text, View } from 'react-native';

import { HIDE_KEYBOARD_ON_DRAG } from '@/core/device/hide-keyboard-on-drag';
import { formatPhoneDisplay } from '@/corvane/kit/format/phone-numbers';
import { Icon } from '@/corvane/kit/icons/icon';
import { colors, spacing } from '@/corvane/kit/theme/tokens';
import { useSheetBottom } from '@/corvane/kit/ui/sheet-bottom';
import { text, uiStyles } from '@/corvane/kit/ui/styles';

import type { DialerRow } from './dialer-rows';

/**
 * Rows may repeat a number or have none, as recent conversations do, so the list key joins the
 * phone with the index: two rows without a number get " 0" and " 1".
 */
type Props = {
  rows: DialerRow[];
  empty: string;
  /**
   * Receives the phone as stored, not as displayed. The dialer validates it before calling.
   */
  onCall: (phone: string, name: string) => void;
};

/** A list of people. A tap on a row calls that person. */
export function DialerList({ rows, empty, onCall }: Props) {
  // Goes on the content rather than the list, so the last row can scroll clear of the sheet's
  // bottom edge.
  const paddingBottom = useSheetBottom();
  return (
    <FlatList
      keyboardShouldPersistTaps="handled"
      keyboardDismissMode={HIDE_KEYBOARD_ON_DRAG}
      style={styles.list}
      contentContainerStyle={{ paddingBottom }}
      data={rows}
      keyExtractor={({ phone }, i) => `${phone} ${i}`}
      ListEmptyComponent={<Text style={[uiStyles.centredText, styles.empty]}>{empty}</Text>}
      renderItem={({ item: { phone, name } }) => (
        <Pressable
          role="button"
          aria-label={`Call ${name}`}
          style={({ pressed }) => [styles.row, pressed && uiStyles.pressed]}
          onPress={() => onCall(phone, name)}
        >
          <View style={styles.disc}>
            <Text style={text.name}>{[...name][0]?.toUpperCase() ?? '?'}</Text>
          </View>
          <View style={styles.texts}>
            <Text style={text.name} numberOfLines={1}>
              {name}
            </Text>
            <Text style={text.muted} numberOfLines={1}>
              {formatPhoneDisplay(phone)}
            </Text>
          </View>
          <Icon name="call" size={18} color={colors.textSecondary} />
        </Pressable>
      )}
    />
  );
}

/**
 * The disc shows the name's first character, taken by code point so that an emoji isn't cut in
 * half, or "?" for an empty name.
 */
const styles = StyleSheet.create({
  // The list is as tall as its rows, but never taller than the free space in the sheet.
  list: { flexGrow: 0, flexShrink: 1 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    minHeight: 56,
    paddingHorizontal: spacing.lg,
  },
  disc: {
    width: 38,
    height: 38,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 19,
    backgroundColor: colors.surface4,
  },
  texts: { flex: 1, minWidth: 0 },
  empty: { paddingVertical: spacing.xxl },
});
