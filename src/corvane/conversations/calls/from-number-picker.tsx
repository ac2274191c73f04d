/*
 * Shows the company numbers in a sheet and passes the tapped one to the parent. The numbers and
 * the current selection come from the props; the provider is read only to explain an empty list.
 * The sheet keeps no selection itself, so the tick moves once the parent passes a new `selected`.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { formatPhoneDisplay } from '@/corvane/kit/format/phone-numbers';
import { Icon } from '@/corvane/kit/icons/icon';
import { colors, spacing } from '@/corvane/kit/theme/tokens';
import { BottomSheet } from '@/corvane/kit/ui/bottom-sheet';
import { text, uiStyles } from '@/corvane/kit/ui/styles';
import type { CompanyNumber } from '@/corvane/live/phone/api';
import { useCompanyNumbers } from '@/corvane/live/phone/company-numbers-provider';

type Props = {
  visible: boolean;
  numbers: CompanyNumber[];
  /**
   * Compared with `phone_number` as an exact string, so it must have the same format to get the
   * tick. An empty string ticks no row while the numbers aren't empty.
   */
  selected: string;
  onSelect: (phoneNumber: string) => void;
  onClose: () => void;
};

/** A sheet to select the company phone number for outgoing texts and calls. */
export function FromNumberPicker({ visible, numbers, selected, onSelect, onClose }: Props) {
  const company = useCompanyNumbers();
  // Loading takes precedence over an error. Without a provider value, the text is the plain "No
  // company numbers available".
  const whyNone = company?.loading
    ? 'Loading your company numbers…'
    : company?.error
      ? "Couldn't load your company numbers. Trying again in a moment."
      : 'No company numbers available';
  return (
    <BottomSheet visible={visible} maxHeight={0.6} closesOnTapOutside onClose={onClose}>
      <Text style={text.heading} role="heading">
        Send from
      </Text>
      {numbers.length === 0 && <Text style={text.muted}>{whyNone}</Text>}
      {numbers.map(({ id, phone_number, friendly_name }) => (
        <Pressable
          key={id || phone_number}
          role="button"
          aria-selected={phone_number === selected}
          style={({ pressed }) => [styles.row, pressed && uiStyles.pressed]}
          onPress={() => {
            // Reports the number as stored, not the formatted text in the row, so the caller can
            // match it against its list again.
            onSelect(phone_number);
            onClose();
          }}
        >
          <View style={styles.texts}>
            <Text style={text.name}>{formatPhoneDisplay(phone_number)}</Text>
            {!!friendly_name && (
              <Text style={text.muted} numberOfLines={1}>
                {friendly_name}
              </Text>
            )}
          </View>
          {phone_number === selected && <Icon name="checkmark" size={20} color={colors.brand} />}
        </Pressable>
      ))}
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, minHeight: 48 },
  texts: { flex: 1, minWidth: 0 },
});
