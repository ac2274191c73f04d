import { createContext, use } from 'react';

export const SheetBottomContext = createContext(0);

/** What a list that runs to the lower edge of a sheet leaves free below its last row. */
export const useSheetBottom = () => use(SheetBottomContext);
