import type { RefObject } from 'react';
import type { View } from 'react-native';

/** Whether the mouse is over a view. Always null on the phone, which has no mouse. */
export const useHovered = (_: RefObject<View | null>): boolean | null => null;
