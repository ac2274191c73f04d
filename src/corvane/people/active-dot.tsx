import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { colors } from '@/corvane/kit/theme/tokens';

type Props = {
  active: boolean;
  /** The accessibility label. Omit if a text beside the dot gives the status. */
  label?: string;
  /** Colour of a ring around the dot, to set it off from a picture below it. */
  ring?: string;
  style?: StyleProp<ViewStyle>;
};

/** A status dot: white if active, grey if inactive. */
export const ActiveDot = ({ active, label, ring, style }: Props) => (
  <View
    role={label ? 'img' : undefined}
    aria-label={label}
    style={[
      styles.dot,
      active && styles.active,
      ring && [styles.ringed, { borderColor: ring }],
      style,
    ]}
  />
);

const styles = StyleSheet.create({
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: colors.neutral },
  active: { backgroundColor: colors.text },
  ringed: { width: 12, height: 12, borderRadius: 6, borderWidth: 2 },
});
