import { useEffect, useEffectEvent, useRef, useState } from 'react';

/**
 * Defers an action until its data has loaded: after `ask`, `act` runs once, as soon as `known` is
 * true.
 */
export function useOnceKnown(known: boolean, act: () => void) {
  const [asked, setAsked] = useState(0);
  const done = useRef(0);
  const actNow = useEffectEvent(act);
  useEffect(() => {
    if (!known || done.current === asked) return;
    done.current = asked;
    actNow();
  }, [known, asked]);
  return { waits: !known && asked > 0, ask: () => setAsked((times) => times + 1) };
}
