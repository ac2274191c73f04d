import type { Model } from './models';
import type { QuoteSheet } from './quote-sheet';

type QuotePdf = typeof import('./quote-pdf');

/** The document of a quote, in a design and its colour. */
export async function drawPdf(sheet: QuoteSheet, model: Model, colour: string) {
  // Loading what draws documents takes a while, and most runs never ask for one. This late, the
  // browser tests can't `import` a file of ours.
  // eslint-disable-next-line @typescript-eslint/no-require-imports
  const { quotePdf }: QuotePdf = require('./quote-pdf');
  return new Uint8Array(await quotePdf(sheet, model, colour));
}
