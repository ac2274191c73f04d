/*
 * Passes on the keyboard-aware views of `react-native-keyboard-controller` and adds two queries,
 * for the focused field and for whether the keyboard shows.
 */
import { TextInput } from 'react-native';
import { useKeyboardState } from 'react-native-keyboard-controller';

export {
  KeyboardAvoidingView,
  KeyboardAwareScrollView,
  KeyboardProvider,
  KeyboardStickyView,
  type KeyboardAwareScrollViewRef,
} from 'react-native-keyboard-controller';

/** The focused text field, to compare by identity. */
export const fieldInFocus = (): unknown => TextInput.State.currentlyFocusedInput();

export const useKeyboardVisible = (): boolean => useKeyboardState(({ isVisible }) => isVisible);
