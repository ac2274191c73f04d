import { StyleSheet, View } from 'react-native';

import { colors } from '@/corvane/kit/theme/tokens';

/** The red dot that shows that the microphone is on. */
export const LiveDot = () => <View style={styles.dot} />;

const styles = StyleSheet.create({
  dot: { width: 10, height: 10, borderRadius: 5, backgroundColor: colors.danger },
});
