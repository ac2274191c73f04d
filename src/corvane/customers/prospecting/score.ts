/** Formats a score without trailing zeros. A text that isn't a number is returned unchanged. */
export function formatScore(score: number | string | null | undefined): string {
  if (score == null || score === '') return '';
  const value = Number(score);
  return Number.isNaN(value) ? String(score) : String(value);
}
