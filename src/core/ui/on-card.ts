import { createContext } from 'react';

/** True on a card: fields and buttons there take the screen's ground, to stand out from the card's. */
export const OnCard = createContext(false);
