import type { PropsWithChildren } from 'react';

/** For a stack's `screenOptions` and around each of its screens; the browser has more to do here. */
export const coveredScreens = {};
export const CoverableScreen = ({ children }: PropsWithChildren) => children;
