import { Pressable, StyleSheet, Text, type LayoutChangeEvent } from 'react-native';

import { Icon, type IconName } from '@/corvane/kit/icons/icon';
import { colors, fonts } from '@/corvane/kit/theme/tokens';

type Props = {
  label: string;
  active?: boolean;
  /** The role for screen readers. Use "tab" if exactly one chip of the row is always selected. */
  role?: 'button' | 'tab';
  icon?: IconName;
  /** An icon after the label that shows what a press does, such as opening a list. */
  endIcon?: IconName;
  count?: number | null;
  onPress: () => void;
  onLayout?: (event: LayoutChangeEvent) => void;
};

/** A small rounded button for a filter or tab in a `ChipRow`. */
export function Chip(props: Props) {
  const { label, active = false, role = 'button', icon, endIcon, count, onPress, onLayout } = props;
  const ink = active ? colors.onBrand : colors.textSecondary;
  return (
    <Pressable
      role={role}
      aria-selected={active}
      hitSlop={{ top: 4, bottom: 4 }}
      style={[styles.chip, active && styles.active]}
      onPress={onPress}
      onLayout={onLayout}
    >
      {icon && <Icon name={icon} size={15} color={ink} />}
      <Text style={[styles.label, { color: ink }]} numberOfLines={1}>
        {label}
        {count != null && <Text style={styles.count}>{`\u00A0\u00A0${count}`}</Text>}
      </Text>
      {endIcon && <Icon name={endIcon} size={14} color={ink} />}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    maxWidth: 240,
    minHeight: 40,
    paddingHorizontal: 14,
    borderRadius: 999,
    borderWidth: 1,
    borderColor: colors.borderSubtle,
    backgroundColor: colors.surface2,
  },
  active: { borderColor: colors.brand, backgroundColor: colors.brand },
  label: { flexShrink: 1, fontFamily: fonts.medium, fontSize: 13, lineHeight: 19 },
  count: { fontFamily: fonts.semibold },
});
