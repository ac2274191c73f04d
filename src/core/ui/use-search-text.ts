import { useState, useTransition } from 'react';

/**
 * The text of a list's search field. The field updates at once, the list with a lower priority, so
 * that rendering a long list doesn't delay typing.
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
