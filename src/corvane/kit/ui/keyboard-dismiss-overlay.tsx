import { Keyboard, StyleSheet, View } from 'react-native';

import { useSettled } from '@/core/device/use-settled';

/** Lies under a sheet, over its dimmed ground: a tap beside the sheet only hides the keyboard. */
export const KeyboardDismissOverlay = () => <TapBeside onPress={Keyboard.dismiss} />;

/** No button: in a browser that would take the focus from the sheet as it opens. */
export function TapBeside({ onPress }: { onPress: () => void }) {
  const settled = useSettled();
  return (
    <View
      style={StyleSheet.absoluteFill}
      aria-hidden
      importantForAccessibility="no-hide-descendants"
      onStartShouldSetResponder={() => true}
      onResponderRelease={() => settled && onPress()}
    />
  );
}
