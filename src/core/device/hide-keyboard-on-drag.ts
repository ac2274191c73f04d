import { Platform } from 'react-native';

/**
 * The `keyboardDismissMode` of lists under a search field: the phone's keyboard lies over the last
 * rows, and a drag takes it away. In a browser every change of the list would count as a drag, in
 * the middle of a word.
 */
export const HIDE_KEYBOARD_ON_DRAG = Platform.OS === 'web' ? 'none' : 'on-drag';
