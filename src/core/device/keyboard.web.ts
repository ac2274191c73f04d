import { Fragment } from 'react';
import { ScrollView, TextInput, View } from 'react-native';

import type * as phone from './keyboard';

/*
 * A browser makes room for its keyboard by itself. Plain views will do there, which pass over what they
 * don't know: the phone's would have 200 more modules run before the first screen.
 */

export const KeyboardProvider = Fragment as unknown as typeof phone.KeyboardProvider;
export const KeyboardAvoidingView = View as unknown as typeof phone.KeyboardAvoidingView;
export const KeyboardStickyView = View as unknown as typeof phone.KeyboardStickyView;
export const KeyboardAwareScrollView =
  ScrollView as unknown as typeof phone.KeyboardAwareScrollView;

export const fieldInFocus = (): unknown => TextInput.State.currentlyFocusedField();

export const useKeyboardVisible = () => false;
