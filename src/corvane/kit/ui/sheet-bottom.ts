import { createContext, use } from 'react';

export const SheetBottomContext = createContext(0);

/** The space that a list in a bottom sheet has to leave free below its last row, in dp. */
export const useSheetBottom = () => use(SheetBottomContext);
