import type { PropsWithChildren } from 'react';

/** A browser moves its page by itself, and starts sooner without all that this takes on a phone. */
export const KeyboardProvider = ({ children }: PropsWithChildren) => <>{children}</>;
