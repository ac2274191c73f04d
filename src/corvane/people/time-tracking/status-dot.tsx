import { StyleSheet, Text, View } from 'react-native';

import { colors } from '@/corvane/kit/theme/tokens';
import { text } from '@/corvane/kit/ui/styles';

type Props = { active: boolean; label: string; since?: string };

/** A coloured dot and a label that show whether a person is working or on a break. */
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
  // Aligns the dot with the first line of the label.
  dot: { width: 8, height: 8, marginTop: 5, borderRadius: 4 },
  words: { flexShrink: 1 },
});
