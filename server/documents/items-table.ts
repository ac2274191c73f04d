import { lineTotal } from '@/workshop/records/quote-total';

import type { Design } from './designs';
import type { Paper } from './paper';
import type { Pen } from './pen';
import type { QuoteSheet } from './quote-sheet';
import { money, quantity } from './wording';

type Item = QuoteSheet['items'][number];

/** The table's horizontal padding, in points. Only designs with a coloured background need it. */
export const insetOf = ({ columns, rows }: Design) => (columns.ground || rows.stripe ? 8 : 0);

/** Draws the table of a quote's items. The column headings are repeated on each page. */
export function drawItems(pen: Pen, design: Design, paper: Paper, sheet: QuoteSheet) {
  const { gap, body, strong, rows } = design;
  const { x, width } = paper;
  const [what, ...figures] = columnsOf(pen, design, paper, sheet);

  const drawNames = () => {
    const { ink, ground, rule } = design.columns;
    const height = pen.heightOf(ink) + gap + 2;
    if (ground) pen.rule(x, paper.y, width, ground, height);
    for (const { name, ...place } of [what, ...figures]) {
      const text = ink.tracking ? name.toUpperCase() : name;
      pen.line(text, ink, { ...place, y: paper.y + gap / 2 + 1 });
    }
    paper.y += height;
    if (rule) pen.rule(x, paper.y, width, rule, 1);
  };

  drawNames();
  sheet.items.forEach((item, i) => {
    const lines = pen.linesOf(item.descripcion, strong, what.width);
    const height = lines.length * pen.heightOf(strong) + 2 * gap;
    // A row moves to the next page as a whole. Only a row taller than a page is split.
    paper.need(Math.min(height, paper.room - 50), drawNames);
    if (rows.stripe && i % 2 === 0) {
      pen.rule(x, paper.y, width, rows.stripe, Math.min(height, paper.bottom - paper.y));
    }
    paper.y += gap;
    for (const { value, ...place } of figures) {
      pen.line(value(item), body, { ...place, y: paper.y });
    }
    paper.write(lines, strong, what);
    paper.y += gap;
    if (rows.rule) pen.rule(x, paper.y, width, rows.rule);
  });
}

/** The numeric columns are as wide as their content, and the description gets the rest. */
function columnsOf(pen: Pen, design: Design, paper: Paper, { items, currency }: QuoteSheet) {
  const inset = insetOf(design);
  const x = paper.x + inset;
  let right = paper.x + paper.width - inset;
  const column = (name: string, value: (item: Item) => string) => {
    const width = Math.max(
      pen.widthOf(name.toUpperCase(), design.columns.ink),
      ...items.map((item) => pen.widthOf(value(item), design.body)),
    );
    const place = { x: right - width, width, align: 'right' as const };
    right = place.x - 18;
    return { name, value, ...place };
  };
  const amount = column('Importe', (item) => money(lineTotal(item), currency));
  const price = column('Precio', ({ precio }) => money(precio, currency));
  const count = column('Cantidad', ({ cantidad }) => quantity(cantidad));
  const what = { name: 'Descripción', x, width: right - x, align: 'left' as const };
  return [what, count, price, amount] as const;
}
