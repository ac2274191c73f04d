import type { TextStyle } from 'react-native';

/** Makes a multiline field grow with its text in the browser, as it does on the phone. */
export const GROWS_WITH_TEXT = { fieldSizing: 'content' } as TextStyle;
