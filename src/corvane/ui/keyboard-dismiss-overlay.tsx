import { Keyboard, StyleSheet, View } from 'react-native';

/** Lies under a sheet, over its dimmed ground: a tap beside the sheet only hides the keyboard. */
export const KeyboardDismissOverlay = () => <TapBeside onPress={Keyboard.dismiss} />;

/** No button: in a browser that would take the focus from the sheet as it opens. */
export const TapBeside = ({ onPress }: { onPress: () => void }) => (
  <View
    style={StyleSheet.absoluteFill}
    aria-hidden
    importantForAccessibility="no-hide-descendants"
    onStartShouldSetResponder={() => true}
    onResponderRelease={onPress}
  />
);
