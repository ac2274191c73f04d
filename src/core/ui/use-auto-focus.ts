import { createContext, use, useEffect, useImperativeHandle, useRef, type Ref } from 'react';
import type { TextInput } from 'react-native';

import { fieldInFocus } from '@/core/device/keyboard';

/** False in what lies over the screens until it is there: nothing in it can be typed in before. */
export const ShownContext = createContext(true);

/**
 * What `autoFocus` is to the fields of a screen, for those of sheets and dialogs too, where Android would
 * leave the keyboard away. It takes the place of the field's `ref`: one's own is given to it.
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
    // Who has begun to type in another field goes on there.
    else if (!field || !before.current || field === before.current.field) input.current?.focus();
  }, [autoFocus, shown]);
  return input;
}
