import { createContext, use } from 'react';

/** True for what stands in sheets and forms, which keep a distance from their sides themselves. */
export const PaddedContext = createContext(false);

/** Cards, rows and bars bring their side margins with them. This takes them away where one is enough. */
export function useSideMargins() {
  return use(PaddedContext) ? NONE : null;
}

const NONE = { marginHorizontal: 0 } as const;
