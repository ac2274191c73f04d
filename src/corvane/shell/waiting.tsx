/*
 * Fills the space with the background colour and a centred spinner, labelled for screen readers.
 */
import { ActivityIndicator, View } from 'react-native';

import { colors } from '@/corvane/kit/theme/tokens';

export function Waiting() {
  return (
    <View style={{ flex: 1, justifyContent: 'center', backgroundColor: colors.bg }}>
      <ActivityIndicator color="#D5A448" aria-label="Loading" />
    </View>
  );
}
