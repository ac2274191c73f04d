import { createContext } from 'react';

/** True for the fields of a form that is being saved. */
export const SavingContext = createContext(false);
