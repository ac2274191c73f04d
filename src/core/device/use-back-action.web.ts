/** A browser's way back leads through addresses, and a view inside a screen has none. */
export function useBackAction(_: () => void): void {}
