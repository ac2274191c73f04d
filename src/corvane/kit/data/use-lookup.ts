import { useEffect, useEffectEvent, useState } from 'react';

type Options = {
  /** The minimum number of characters for a lookup. */
  from?: number;
  /** The debounce delay, in ms. */
  delay?: number;
};

/**
 * A debounced lookup while the user types. Responses for an older text are dropped. `found` keeps
 * the last result until the next one; it is null at first and for a text that is too short. `look`
 * must not reject.
 */
export function useLookup<Found>(
  text: string,
  look: (text: string) => Promise<Found>,
  { from = 2, delay = 320 }: Options = {},
) {
  const input = text.trim();
  const asked = input.length >= from;
  const [state, setState] = useState({ input: '', found: null as Found | null });
  if (!asked && state.input) setState({ input: '', found: null });

  const ask = useEffectEvent(look);
  useEffect(() => {
    if (!asked) return;
    let outdated = false;
    const timer = setTimeout(async () => {
      const found = await ask(input);
      if (!outdated) setState({ input, found });
    }, delay);
    return () => {
      outdated = true;
      clearTimeout(timer);
    };
  }, [asked, input, delay]);

  return {
    found: asked ? state.found : null,
    searching: asked && state.input !== input,
  };
}
