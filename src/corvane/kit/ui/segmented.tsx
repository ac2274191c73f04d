/*
 * Draws a row of tabs in which the option whose key equals `value` is highlighted. The component
 * keeps no selection of its own: a press hands the key to `onChange`, and the highlight moves only
 * when the parent passes a new `value`. The key type runs from the options to the callback, so a
 * caller with a union of keys gets that union back.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { FittedText } from '@/core/device/fitted-text';
import { colors, fonts, radius, spacing } from '@/corvane/kit/theme/tokens';

import { useSideMargins } from './side-margins';

export type SegmentOption<Key extends string = string> = {
  key: Key;
  label: string;
};

type Props<Key extends string> = {
  options: readonly SegmentOption<Key>[];
  value: Key;
  onChange: (key: Key) => void;
};

export function Segmented<Key extends string>({ options, value, onChange }: Props<Key>) {
  // The side margins come last in the array, so that inside a padded container their zero replaces
  // the track's `marginHorizontal`. Elsewhere the hook returns null, which leaves the track's
  // margin in place.
  return (
    <View style={[styles.track, useSideMargins()]} role="tablist">
      {options.map(({ key, label }) => {
        // If no option has this key, no segment is highlighted. Pressing the active segment still
        // calls `onChange`.
        const active = key === value;
        return (
          <Pressable
            key={key}
            role="tab"
            aria-selected={active}
            style={[styles.segment, active && styles.active]}
            onPress={() => onChange(key)}
          >
            <FittedText style={[styles.label, active && styles.activeLabel]}>{label}</FittedText>
          </Pressable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  track: {
    flexDirection: 'row',
    gap: spacing.xs,
    marginHorizontal: spacing.lg,
    marginBottom: spacing.md,
    padding: spacing.xs,
    borderRadius: radius.md,
    // The border makes the control visible on a sheet, which has the same background colour.
    borderWidth: 1,
    borderColor: colors.borderSubtle,
    backgroundColor: colors.surface2,
  },
  segment: {
    // Segments with longer labels are wider, so that all labels fit even if the user has set a
    // large font.
    flexGrow: 1,
    flexShrink: 1,
    flexDirection: 'row',
    minHeight: 36,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: spacing.xs,
    borderRadius: radius.sm,
  },
  active: { backgroundColor: colors.brand },
  label: {
    flexShrink: 1,
    fontFamily: fonts.medium,
    fontSize: 12.5,
    lineHeight: 18,
    color: colors.textMuted,
  },
  activeLabel: { color: colors.onBrand },
});
