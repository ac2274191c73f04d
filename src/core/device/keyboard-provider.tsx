import type { PropsWithChildren } from 'react';
import { KeyboardProvider as PhoneKeyboard } from 'react-native-keyboard-controller';

/** Lets the screens move with the phone's keyboard. */
export const KeyboardProvider = ({ children }: PropsWithChildren) => (
  <PhoneKeyboard>{children}</PhoneKeyboard>
);
