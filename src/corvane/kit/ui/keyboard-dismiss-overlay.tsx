import { Keyboard, StyleSheet, View } from 'react-native';

import { useSettled } from '@/core/device/use-settled';

/** A layer behind a sheet. A tap on it, outside the sheet, hides the keyboard. */
export const KeyboardDismissOverlay = () => <TapBeside onPress={Keyboard.dismiss} />;

/**
 * A layer behind a sheet that handles taps outside the sheet. It isn't a button, because in a
 * browser that would take the focus from the opening sheet.
 */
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
