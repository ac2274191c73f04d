import { createContext, use } from 'react';

/** True inside sheets and forms, which have side padding of their own. */
export const PaddedContext = createContext(false);

/** A style that removes the side margins of a card, row or bar inside a padded container. */
export function useSideMargins() {
  return use(PaddedContext) ? NONE : null;
}

const NONE = { marginHorizontal: 0 } as const;
