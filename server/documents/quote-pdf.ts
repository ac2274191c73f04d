import PDFDocument from 'pdfkit';
import { buffer } from 'node:stream/consumers';

import { designOf, type Model } from './designs';
import { logoFor } from './logo';
import { penFor, type Ink, type Pen } from './pen';
import type { QuoteSheet } from './quote-sheet';
import { money, quantity } from './wording';

const PAGE = { width: 612, height: 792 };
/** More of a footer is not repeated on each page. */
const FOOT_LINES = 6;

/** The document of a quote in a design, with as many pages as it needs. */
export async function quotePdf(sheet: QuoteSheet, model: Model, colour: string): Promise<Buffer> {
  const doc = new PDFDocument({
    size: [PAGE.width, PAGE.height],
    margin: 0,
    bufferPages: true,
    lang: 'es',
    displayTitle: true,
    info: { Title: `Cotización ${sheet.number}: ${sheet.title}`, Author: sheet.shop.name },
  });
  const file = buffer(doc);
  const pen = penFor(doc);
  const design = designOf(model, colour);
  const { margin, gap, body, strong, soft, columns, rows, total, foot } = design;
  const [x, width] = [margin, PAGE.width - 2 * margin];

  const footLines = pen.linesOf(sheet.footer ?? '', foot.ink, width).slice(0, FOOT_LINES);
  // Below it there is room for the page's number.
  const footTop = PAGE.height - margin * 0.6 - (footLines.length + 1) * pen.heightOf(foot.ink);
  const bottom = footTop - 18;

  // What stands on a ground of its own keeps off its edges.
  const inset = columns.ground || rows.stripe ? 8 : 0;
  const table = tableOf(pen, sheet, {
    x: x + inset,
    width: width - 2 * inset,
    body,
    label: columns.ink,
  });
  let y = design.head(pen, sheet, logoFor(doc, sheet.shop.logo));

  const drawColumns = () => {
    const height = pen.heightOf(columns.ink) + gap;
    if (columns.ground) pen.rule(x, y, width, columns.ground, height + 2);
    for (const { label, ...place } of table) {
      pen.line(columns.ink.tracking ? label.toUpperCase() : label, columns.ink, {
        ...place,
        y: y + gap / 2 + 1,
      });
    }
    y += height + 2;
    if (columns.rule) pen.rule(x, y, width, columns.rule, 1);
    y += columns.rule ? 1 : 0;
  };
  const openPage = () => {
    doc.addPage();
    design.everyPage?.(pen);
    y = margin + 10;
  };
  /** Opens another page where the rest of this one is too short. */
  const need = (height: number, withColumns = false) => {
    if (y + height <= bottom) return;
    openPage();
    if (withColumns) drawColumns();
  };
  /** Writes a text that may go on over several pages. */
  const flow = (lines: string[], ink: Ink, place: { x: number; width: number }) => {
    for (const one of lines) {
      need(pen.heightOf(ink));
      y = pen.line(one, ink, { ...place, y });
    }
  };

  drawColumns();
  sheet.items.forEach((item, i) => {
    const [what, ...figures] = table;
    const lines = pen.linesOf(item.descripcion, strong, what!.width);
    const lineHeight = pen.heightOf(strong);
    const height = lines.length * lineHeight + 2 * gap;
    // Only a text longer than a page is parted.
    need(Math.min(height, bottom - margin - 60), true);
    if (rows.stripe && i % 2 === 0)
      pen.rule(x, y, width, rows.stripe, Math.min(height, bottom - y));
    y += gap;
    for (const { value, ...place } of figures) pen.line(value(item), body, { ...place, y });
    flow(lines, strong, what!);
    y += gap;
    if (rows.rule) pen.rule(x, y, width, rows.rule);
  });

  // The total, with the advance under it, stays in one piece.
  const advance = `Anticipo del 50 % al aprobar: ${money(sheet.total / 2, sheet.currency)}`;
  const sum = money(sheet.total, sheet.currency);
  const sumHeight = pen.heightOf(total.ink);
  need(sumHeight + 58);
  y += gap + 6;
  const boxWidth = Math.max(width * 0.5, pen.widthOf(sum, total.ink) + 110);
  const box = { x: x + width - boxWidth, width: boxWidth };
  const edge = total.ground ? 14 : inset;
  if (total.ground) pen.rule(box.x, y, box.width, total.ground, sumHeight + 16);
  else if (total.rule) pen.rule(box.x, y, box.width, total.rule, 2);
  const line = { x: box.x + edge, width: box.width - 2 * edge, y: y + 8 };
  const small: Ink = { ...total.ink, size: body.size };
  pen.line(`Total ${sheet.currency}`, small, {
    ...line,
    y: line.y + (sumHeight - pen.heightOf(small)) / 2,
  });
  pen.line(sum, total.ink, { ...line, align: 'right' });
  y += sumHeight + (total.ground ? 22 : 10);
  y = pen.line(advance, soft, { ...line, y, align: 'right' });

  if (sheet.notes) {
    need(50);
    y += 18;
    y = pen.line('Notas', strong, { x, width, y }) + 2;
    flow(pen.linesOf(sheet.notes, soft, width * 0.8), soft, { x, width });
  }

  const { count } = doc.bufferedPageRange();
  for (let page = 0; page < count; page++) {
    doc.switchToPage(page);
    if (foot.rule && footLines.length) pen.rule(x, footTop - 8, width, foot.rule);
    const place = { x, width, align: foot.align };
    const below = footLines.reduce(
      (top, one) => pen.line(one, foot.ink, { ...place, y: top }),
      footTop,
    );
    if (count > 1) pen.line(`Cotización N.º ${sheet.number} · Página ${page + 1} de ${count}`, foot.ink, { ...place, y: below });
  }
  doc.end();
  return file;
}

type Table = { x: number; width: number; body: Ink; label: Ink };

/** The columns of the lines. The figures take what they need, the description has the rest. */
function tableOf(pen: Pen, { items, currency }: QuoteSheet, { x, width, body, label }: Table) {
  type Item = QuoteSheet['items'][number];
  const figures = [
    { label: 'Cantidad', value: ({ cantidad }: Item) => quantity(cantidad) },
    { label: 'Precio', value: ({ precio }: Item) => money(precio, currency) },
    { label: 'Importe', value: ({ cantidad, precio }: Item) => money(cantidad * precio, currency) },
  ];
  let right = x + width;
  const placed = figures.reverse().map((figure) => {
    const widest = Math.max(
      pen.widthOf(figure.label.toUpperCase(), label),
      ...items.map((item) => pen.widthOf(figure.value(item), body)),
    );
    right -= widest;
    const place = { x: right, width: widest, align: 'right' as const };
    right -= 18;
    return { ...figure, ...place };
  });
  const what = { label: 'Descripción', value: ({ descripcion }: Item) => descripcion };
  return [{ ...what, x, width: right - x, align: 'left' as const }, ...placed.reverse()];
}
