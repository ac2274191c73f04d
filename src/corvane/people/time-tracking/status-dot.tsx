import { StyleSheet, Text, View } from 'react-native';

import { colors } from '@/corvane/kit/theme/tokens';
import { text } from '@/corvane/kit/ui/styles';

type Props = { active: boolean; label: string; since?: string };

/** Whether somebody works or has a break. */
export function StatusDot({ active, label, since }: Props) {
  const color = active ? colors.text : colors.warning;
  return (
    <View style={styles.status}>
      <View style={[styles.dot, { backgroundColor: color }]} />
      <Text style={[text.detail, styles.words]}>
        <Text style={{ color }}>{label}</Text>
        {since && ` · ${since}`}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  status: { flexDirection: 'row', gap: 6 },
  // Beside the first line.
  dot: { width: 8, height: 8, marginTop: 5, borderRadius: 4 },
  words: { flexShrink: 1 },
});
