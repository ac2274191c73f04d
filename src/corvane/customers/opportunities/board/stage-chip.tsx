/*
 * Draws one stage as a tab that can be selected and also highlighted as the target of a drag. It
 * only displays the state it is given.
 */
import type { Ref } from 'react';
import { Pressable, StyleSheet, Text, type LayoutChangeEvent, type View } from 'react-native';

import { colors, fonts } from '@/corvane/kit/theme/tokens';

type Props = {
  label: string;
  active: boolean;
  /** An opportunity is being dragged over this chip. */
  aimed?: boolean;
  onPress: () => void;
  onLayout?: (event: LayoutChangeEvent) => void;
  ref?: Ref<View>;
};

/**
 * The rest carries onPress, onLayout and ref through to the Pressable. The ref matters for
 * dragging, as the registered view's box decides whether the finger is over this chip.
 */
export function StageChip({ label, active, aimed = false, ...rest }: Props) {
  return (
    <Pressable
      role="tab"
      aria-selected={active}
      hitSlop={{ top: 4, bottom: 4 }}
      style={[styles.chip, active && styles.active, aimed && styles.aimed]}
      {...rest}
    >
      <Text
        style={[styles.label, active && styles.activeLabel, aimed && styles.aimedLabel]}
        numberOfLines={1}
      >
        {label}
      </Text>
    </Pressable>
  );
}

/**
 * The order of application matters: aimed comes after active, so the selected chip also takes the
 * brand colour while a card is over it.
 */
const styles = StyleSheet.create({
  chip: {
    justifyContent: 'center',
    maxWidth: 240,
    minHeight: 38,
    paddingHorizontal: 14,
    borderRadius: 999,
    borderWidth: 1,
    borderColor: colors.borderSubtle,
    backgroundColor: colors.surface2,
  },
  active: { borderColor: colors.borderStrong, backgroundColor: colors.surface4 },
  aimed: { borderColor: colors.brand, backgroundColor: colors.brand },
  label: { fontFamily: fonts.medium, fontSize: 13, lineHeight: 19, color: colors.textMuted },
  activeLabel: { color: colors.text },
  aimedLabel: { color: colors.onBrand },
});
