/*
 * Gives the browser a null `push`, which callers must check for.
 */
import type { Push } from './push';

export const push: Push | null = null;
