import { StyleSheet, Text, View } from 'react-native';

import { colors } from '@/corvane/kit/theme/tokens';
import { text } from '@/corvane/kit/ui/styles';

/** Whether somebody works or has a break. */
export function StatusDot({ active, label }: { active: boolean; label: string }) {
  const color = active ? colors.text : colors.warning;
  return (
    <View style={styles.status}>
      <View style={[styles.dot, { backgroundColor: color }]} />
      <Text style={[text.detail, { color }]}>{label}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  status: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  dot: { width: 8, height: 8, borderRadius: 4 },
});
