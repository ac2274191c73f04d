import type { TextStyle } from 'react-native';

/** A field of several lines grows with its text by itself on the phone; a browser has to be told. */
export const GROWS_WITH_TEXT = { fieldSizing: 'content' } as TextStyle;
