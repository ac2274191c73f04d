import { useEffect, useEffectEvent, useState } from 'react';

type Options = {
  /** How many characters it takes to look for anything. */
  from?: number;
  /** How long the text must rest, in milliseconds. */
  delay?: number;
};

/**
 * Looks something up while a person types, once the text has rested for a while. An answer to an
 * older text is dropped. What was found stays until the next answer; it is null before the first one
 * and for a text that is too short. `look` must not fail.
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
