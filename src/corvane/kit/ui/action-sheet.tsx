/*
 * Wraps a list of actions in a `BottomSheet`, with one close callback shared by all ways out.
 */
import type { PropsWithChildren } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { colors, fonts, spacing } from '@/corvane/kit/theme/tokens';

import { ActionRow } from './action-row';
import { BottomSheet } from './bottom-sheet';

type Props = PropsWithChildren<{
  visible: boolean;
  title?: string;
  /**
   * A fraction of the screen's height. If omitted, the default of `BottomSheet`, 0.9, applies.
   */
  maxHeight?: number;
  onClose: () => void;
}>;

/** A menu of actions on a bottom sheet: an `ActionRow` for each action, and a Cancel button. */
export function ActionSheet({ visible, title, maxHeight, onClose, children }: Props) {
  // The title is drawn here because passing it to `BottomSheet` would replace the grab handle with
  // a header. As the footer, Cancel stays put while the actions scroll.
  return (
    <BottomSheet
      visible={visible}
      maxHeight={maxHeight}
      closesOnTapOutside
      footer={<ActionRow label="Cancel" tone="muted" onPress={onClose} />}
      onClose={onClose}
    >
      {title !== undefined && (
        <Text style={styles.title} role="heading" numberOfLines={1}>
          {title}
        </Text>
      )}
      <View>{children}</View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  title: {
    paddingHorizontal: spacing.sm,
    fontFamily: fonts.medium,
    fontSize: 13,
    lineHeight: 19,
    color: colors.textMuted,
  },
});
