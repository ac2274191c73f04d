import { Fragment } from 'react';
import { ScrollView, TextInput, View } from 'react-native';

import type * as phone from './keyboard';

/*
 * A browser makes room for its keyboard by itself, so plain views replace the keyboard-aware ones
 * and ignore their extra props. The real library would load 200 more modules before the first
 * screen.
 */

export const KeyboardProvider = Fragment as unknown as typeof phone.KeyboardProvider;
export const KeyboardAvoidingView = View as unknown as typeof phone.KeyboardAvoidingView;
export const KeyboardStickyView = View as unknown as typeof phone.KeyboardStickyView;
export const KeyboardAwareScrollView =
  ScrollView as unknown as typeof phone.KeyboardAwareScrollView;

export const fieldInFocus = (): unknown => TextInput.State.currentlyFocusedField();

export const useKeyboardVisible = () => false;
