import { createContext, use, useEffect, useRef } from 'react';
import type { TextInput } from 'react-native';

/** False in what lies over the screens until it is there: nothing in it can be typed in before. */
export const ShownContext = createContext(true);

/** What `autoFocus` is to the fields of a screen, for those of sheets and dialogs too. */
export function useAutoFocus(autoFocus = false) {
  const shown = use(ShownContext);
  const input = useRef<TextInput>(null);
  useEffect(() => {
    if (autoFocus && shown) input.current?.focus();
  }, [autoFocus, shown]);
  return input;
}
