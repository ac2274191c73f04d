/** Does nothing: a browser's Back follows URLs, and a view inside a screen has none. */
export function useBackAction(_: () => void): void {}
