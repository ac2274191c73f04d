import type { Ink, Pen } from './pen';
import type { QuoteSheet } from './quote-sheet';
import { validity } from './wording';

type Parties = {
  x: number;
  y: number;
  width: number;
  label: Ink;
  strong: Ink;
  soft: Ink;
  title: Ink;
  /** Whether to show the quote's number, for designs whose header doesn't have it. */
  withNumber?: boolean;
  /** Whether to use compact spacing. */
  near?: boolean;
};

/**
 * Draws the quote's title on the left and its client on the right. Returns the y position below
 * them.
 */
export function parties(pen: Pen, sheet: QuoteSheet, at: Parties): number {
  const { client, number, title } = sheet;
  const { x, y, width, label, strong, soft, withNumber = false, near = false } = at;
  const half = width * 0.55;
  const upper = label.tracking ? (text: string) => text.toUpperCase() : (text: string) => text;

  const caption = withNumber ? `Cotización N.º ${number}` : 'Trabajo';
  let left = pen.line(upper(caption), label, { x, y, width: half });
  left = pen.write(
    title,
    { ...at.title, size: Math.min(at.title.size, 16) },
    { x, y: left + 1, width: half },
  );
  if (!near) left = pen.line(validity(sheet), soft, { x, y: left + 2, width: half });

  const side = { x: x + half + 20, width: width - half - 20 };
  let right = y;
  if (client) {
    right = pen.line(upper('Para'), label, { ...side, y });
    right = pen.write(client.name, strong, { ...side, y: right + 1 });
    for (const one of client.lines) right = pen.write(one, soft, { ...side, y: right + 0.5 });
  }
  return Math.max(left, right) + (near ? 8 : 24);
}
