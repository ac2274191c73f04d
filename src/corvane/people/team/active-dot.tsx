import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { colors } from '@/corvane/kit/theme/tokens';

type Props = {
  active: boolean;
  /** The colour of what it lies on. */
  ring?: string;
  style?: StyleProp<ViewStyle>;
};

/** White for an active account, grey for one that is switched off. */
export function ActiveDot({ active, ring, style }: Props) {
  const fill = active ? colors.text : colors.neutral;
  return (
    <View
      aria-hidden
      style={[
        styles.dot,
        { backgroundColor: fill },
        ring && [styles.ring, { borderColor: ring }],
        style,
      ]}
    />
  );
}

const styles = StyleSheet.create({
  dot: { width: 8, height: 8, borderRadius: 4 },
  ring: { width: 12, height: 12, borderRadius: 6, borderWidth: 2 },
});
