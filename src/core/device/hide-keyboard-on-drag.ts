import { Platform } from 'react-native';

/**
 * The `keyboardDismissMode` for scroll views with text fields: dragging hides the keyboard. Off in
 * the browser, where programmatic scrolling counts as a drag too and would interrupt typing.
 */
export const HIDE_KEYBOARD_ON_DRAG = Platform.OS === 'web' ? 'none' : 'on-drag';
