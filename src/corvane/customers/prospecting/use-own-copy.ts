import { useState } from 'react';

/** What was read, with what the person has changed since. Reading it again begins anew. */
export function useOwnCopy<Data>(read: Data | null) {
  const [state, setState] = useState({ read, now: read });
  if (state.read !== read) setState({ read, now: read });

  const change = (how: (now: Data) => Data) =>
    setState((copy) => (copy.now === null ? copy : { ...copy, now: how(copy.now) }));
  return [state.now, change] as const;
}
