import { StyleSheet, Text, View } from 'react-native';

import { colors, fonts, spacing } from '@/corvane/kit/theme/tokens';

import { uiStyles } from './styles';

export function Pill({ label, active = false }: { label: string; active?: boolean }) {
  return (
    <View style={uiStyles.asWideAsText}>
      <View style={[styles.pill, active && styles.active]}>
        <Text style={[styles.label, active && styles.activeLabel]} numberOfLines={1}>
          {label}
        </Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  pill: {
    flexShrink: 1,
    paddingHorizontal: spacing.md,
    paddingVertical: spacing.xs,
    borderRadius: 999,
    borderWidth: 1,
    borderColor: colors.borderSubtle,
    backgroundColor: colors.surface2,
  },
  active: { borderColor: colors.brand, backgroundColor: colors.brand },
  label: { fontFamily: fonts.medium, fontSize: 12, lineHeight: 18, color: colors.textSecondary },
  activeLabel: { color: colors.onBrand },
});
