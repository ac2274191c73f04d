import { Pressable, ScrollView, StyleSheet, Text } from 'react-native';

import { Icon, type IconName } from '@/corvane/kit/icons/icon';
import { colors, fonts, spacing } from '@/corvane/kit/theme/tokens';

import { useKeptInView } from './use-kept-in-view';

export type Tab<Key extends string = string> = {
  key: Key;
  label: string;
  icon?: IconName;
  count?: number | null;
};

type Props<Key extends string> = {
  tabs: readonly Tab<Key>[];
  activeKey: Key;
  onChange: (key: Key) => void;
};

/** As many tabs as a record has: they scroll sideways where they don't fit. */
export function TabRow<Key extends string>({ tabs, activeKey, onChange }: Props<Key>) {
  const { scroller, onPlaced } = useKeptInView(activeKey);
  return (
    <ScrollView
      ref={scroller}
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={styles.scroller}
      contentContainerStyle={styles.row}
      role="tablist"
    >
      {tabs.map(({ key, label, icon, count }) => {
        const active = key === activeKey;
        const ink = active ? colors.onBrand : colors.textSecondary;
        return (
          <Pressable
            key={key}
            role="tab"
            aria-selected={active}
            hitSlop={{ top: 4, bottom: 4 }}
            style={[styles.tab, active && styles.active]}
            onPress={() => onChange(key)}
            onLayout={(event) => onPlaced(key, event)}
          >
            {icon && <Icon name={icon} size={15} color={ink} />}
            <Text style={[styles.label, { color: ink }]} numberOfLines={1}>
              {label}
              {count != null && <Text style={styles.count}>{`\u00A0\u00A0${count}`}</Text>}
            </Text>
          </Pressable>
        );
      })}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  // Without this the row takes half of a column's free height.
  scroller: { flexGrow: 0, flexShrink: 0, backgroundColor: colors.bg },
  row: {
    gap: spacing.sm,
    paddingHorizontal: spacing.lg,
    paddingTop: spacing.sm,
    paddingBottom: spacing.md,
  },
  tab: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    minHeight: 40,
    paddingHorizontal: 14,
    borderRadius: 999,
    borderWidth: 1,
    borderColor: colors.borderSubtle,
    backgroundColor: colors.surface2,
  },
  active: { borderColor: colors.brand, backgroundColor: colors.brand },
  label: { fontFamily: fonts.medium, fontSize: 13, lineHeight: 19 },
  count: { fontFamily: fonts.semibold },
});
