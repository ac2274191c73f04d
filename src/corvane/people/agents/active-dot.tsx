import { StyleSheet, View } from 'react-native';

import { colors } from '@/corvane/kit/theme/tokens';

/** `label` is for where no word beside it says the same. */
export const ActiveDot = ({ active, label }: { active: boolean; label?: string }) => (
  <View
    role={label ? 'img' : undefined}
    aria-label={label}
    style={[styles.dot, active && styles.active]}
  />
);

const styles = StyleSheet.create({
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: colors.textMuted },
  active: { backgroundColor: colors.text },
});
