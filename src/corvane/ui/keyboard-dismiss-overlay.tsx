import { Keyboard, Pressable, StyleSheet } from 'react-native';

/** Lies under a sheet, over its dimmed ground: a tap beside the sheet only hides the keyboard. */
export function KeyboardDismissOverlay() {
  return (
    <Pressable
      style={StyleSheet.absoluteFill}
      aria-hidden
      focusable={false}
      importantForAccessibility="no-hide-descendants"
      onPress={Keyboard.dismiss}
    />
  );
}
