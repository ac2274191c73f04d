import { useRef, useState } from 'react';

const ignore = () => undefined;

/**
 * Sends one thing after the other, in the order in which they were asked for: photos can take so long
 * to be ready that something else is already on its way.
 */
export function useInTurn() {
  const last = useRef<Promise<unknown>>(Promise.resolve());
  const [waiting, setWaiting] = useState(0);

  const run = (action: () => Promise<unknown>): Promise<unknown> => {
    setWaiting((count) => count + 1);
    const turn = last.current.then(action).finally(() => setWaiting((count) => count - 1));
    last.current = turn.catch(ignore);
    return turn;
  };
  return { busy: waiting > 0, run };
}
