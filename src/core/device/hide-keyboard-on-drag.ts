import { Platform } from 'react-native';

/**
 * The `keyboardDismissMode` of whatever scrolls beside a text field: the phone's keyboard lies over
 * its end, and a drag takes it away. A browser also counts scrolling that nobody did by hand, when a
 * search changes the list or a field is brought into view: that would end the typing.
 */
export const HIDE_KEYBOARD_ON_DRAG = Platform.OS === 'web' ? 'none' : 'on-drag';
