const dolares = new Intl.NumberFormat('en-US', {
  style: 'currency',
  currency: 'USD',
  maximumFractionDigits: 2,
});

/** The money text of the workshop area: always US dollars. */
export function dinero(valor: number | string | null | undefined): string {
  return dolares.format(Number(valor ?? 0));
}
