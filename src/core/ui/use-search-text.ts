import { useState, useTransition } from 'react';

/**
 * The text of a field that searches a list. A letter shows at once, and the list follows when it can:
 * however long it is, drawing it doesn't hold up the next letter.
 */
export function useSearchText(value: string, onChange: (text: string) => void) {
  const [typed, setTyped] = useState(value);
  const [isListBehind, startTransition] = useTransition();
  const change = (text: string) => {
    setTyped(text);
    startTransition(() => onChange(text));
  };
  return [isListBehind ? typed : value, change] as const;
}
