/** A score without needless zeros; a text that is no number stays as it is. */
export function formatScore(score: number | string | null | undefined): string {
  if (score == null || score === '') return '';
  const value = Number(score);
  return Number.isNaN(value) ? String(score) : String(value);
}
