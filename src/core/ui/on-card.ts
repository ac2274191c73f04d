import { createContext } from 'react';

/** True inside a card, where fields and buttons use the screen's background colour to stand out. */
export const OnCard = createContext(false);
