/** The first letters of the first two words of a name, or "?" for nobody. */
export function initialsOf(name: string | null | undefined): string {
  const words = (name ?? '').trim().split(/\s+/).slice(0, 2);
  const letters = words.map((word) => [...word][0] ?? '').join('');
  return letters.toUpperCase() || '?';
}
