import { StyleSheet, View } from 'react-native';

import { colors } from '@/corvane/kit/theme/tokens';

/** Stands wherever a microphone is open. */
export const LiveDot = () => <View style={styles.dot} />;

const styles = StyleSheet.create({
  dot: { width: 10, height: 10, borderRadius: 5, backgroundColor: colors.danger },
});
