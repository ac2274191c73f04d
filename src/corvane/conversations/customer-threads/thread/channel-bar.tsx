/*
 * Provides the two small controls that set how a message goes out: a button for the company number
 * and a switch from e-mail back to SMS. Neither keeps the choice itself. The current values come
 * in as props and a choice goes out through a callback; the only local state is whether the number
 * picker is open.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { FromNumberPicker } from '@/corvane/conversations/calls/from-number-picker';
import { formatPhoneDisplay } from '@/corvane/kit/format/phone-numbers';
import { Icon } from '@/corvane/kit/icons/icon';
import { colors, fonts, spacing } from '@/corvane/kit/theme/tokens';
import { GlassSurface } from '@/corvane/kit/ui/glass-surface';
import { useCompanyNumbersQuery } from '@/corvane/live/phone/company-numbers-provider';

type FromProps = { from: string; onSelect: (phoneNumber: string) => void };

/** A button with the company phone number that texts are sent from. A tap opens a picker for it. */
export function FromNumberButton({ from, onSelect }: FromProps) {
  // Empty until the query has data, so the picker can open before there is a number to choose.
  const numbers = useCompanyNumbersQuery().data ?? [];
  // Set back to false only by the picker's `onClose`. `onSelect` goes straight to the caller and
  // doesn't close the picker here.
  const [choosing, setChoosing] = useState(false);
  return (
    <>
      <Pressable role="button" hitSlop={6} style={styles.place} onPress={() => setChoosing(true)}>
        <GlassSurface style={styles.pill}>
          <Text style={styles.text}>{from ? formatPhoneDisplay(from) : 'Select number'}</Text>
          <Icon name="chevron-down" size={13} color={colors.textSecondary} />
        </GlassSurface>
      </Pressable>
      <FromNumberPicker
        visible={choosing}
        numbers={numbers}
        selected={from}
        onSelect={onSelect}
        onClose={() => setChoosing(false)}
      />
    </>
  );
}

/**
 * Without `canMail` nothing is rendered. Without `canText` only the Email pill remains, and since
 * that is a plain View, no tap does anything.
 */
type TagsProps = { canText: boolean; canMail: boolean; onText: () => void };

/** A switch between SMS and e-mail, shown while e-mail is selected. */
export const ChannelTags = ({ canText, canMail, onText }: TagsProps) =>
  canMail && (
    <View style={styles.tags}>
      {canText && (
        <Pressable role="button" hitSlop={6} style={styles.pill} onPress={onText}>
          <Text style={styles.text}>SMS</Text>
        </Pressable>
      )}
      <View style={[styles.pill, styles.active]}>
        <Text style={[styles.text, styles.activeText]}>Email</Text>
      </View>
    </View>
  );

/**
 * `active` and `activeText` have to come after `pill` and `text` in the style arrays, because the
 * later style wins.
 */
const styles = StyleSheet.create({
  place: { alignSelf: 'center', marginBottom: spacing.xs },
  tags: { flexDirection: 'row', gap: spacing.sm },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.xs,
    minHeight: 28,
    paddingHorizontal: spacing.md,
    borderRadius: 14,
    backgroundColor: colors.surface3,
  },
  active: { backgroundColor: colors.brand },
  text: { fontFamily: fonts.medium, fontSize: 12, lineHeight: 18, color: colors.text },
  activeText: { color: colors.onBrand },
});
