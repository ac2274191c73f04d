/**
 * Whether the invoice is what it was when it was read. After something was done to it, everything rests
 * until it was read again: what doesn't show yet could be done twice.
 */
export type Reading = { isCurrent: boolean; error: string | null; refetch: () => void };
