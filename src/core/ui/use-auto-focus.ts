import { createContext, use, useEffect, useImperativeHandle, useRef, type Ref } from 'react';
import type { TextInput } from 'react-native';

import { fieldInFocus } from '@/core/device/keyboard';

/** False inside a sheet or dialog until it is shown: its fields can't take input before. */
export const ShownContext = createContext(true);

/**
 * `autoFocus` that also works in sheets and dialogs, where Android wouldn't open the keyboard.
 * Returns the `ref` for the field; pass your own as the second argument.
 */
export function useAutoFocus(autoFocus = false, ref?: Ref<TextInput>) {
  const shown = use(ShownContext);
  const input = useRef<TextInput>(null);
  useImperativeHandle(ref, () => input.current!, []);
  const before = useRef<{ field: unknown }>(null);
  useEffect(() => {
    if (!autoFocus) return;
    const field = fieldInFocus();
    if (!shown) before.current = { field };
    // Don't take the focus if the user has moved to another field meanwhile.
    else if (!field || !before.current || field === before.current.field) input.current?.focus();
  }, [autoFocus, shown]);
  return input;
}
