/*
 * Lays out a quote as a PDF and collects its bytes in memory. The design supplies the styles and
 * draws the head, then the items, the total and the notes follow. They share `paper`, whose `y`
 * carries the position from one step to the next, so the order of the calls is the order in the
 * document. Footers come last, in a second pass over the pages, because their text includes the
 * page count.
 */
import { buffer } from 'node:stream/consumers';

import type { Modelo } from '@/workshop/documents/designs';
import { advanceOf, quoteTotal } from '@/workshop/records/quote-total';

import { designOf, type Design } from './designs';
import { drawItems, insetOf } from './items-table';
import { logoFor } from './logo';
import { PAGE, paperFor, type Paper } from './paper';
import { loadPdfkit } from './pdfkit';
import { penFor, type Ink, type Pen } from './pen';
import type { QuoteSheet } from './quote-sheet';
import { money } from './wording';

/** The most lines of the workshop's footer that are printed. Further lines are cut off. */
const FOOT_LINES = 6;

/** Renders a quote as a PDF in one of the designs, with as many pages as it needs. */
export async function quotePdf(sheet: QuoteSheet, model: Modelo, colour: string): Promise<Buffer> {
  const PDFDocument = loadPdfkit();
  // `bufferPages` keeps finished pages in memory, which `switchToPage` needs for going back to add
  // the footers. Without a margin, all positions come from the design's measures.
  const doc = new PDFDocument({
    size: [PAGE.width, PAGE.height],
    margin: 0,
    bufferPages: true,
    lang: 'es',
    displayTitle: true,
    info: { Title: `Cotización ${sheet.number}: ${sheet.title}`, Author: sheet.shop.name },
  });
  // Starts collecting before anything is drawn. The promise resolves only after `doc.end()` closes
  // the stream, so it must not be awaited earlier.
  const file = buffer(doc);
  const pen = penFor(doc, new PDFDocument());
  const design = designOf(model, colour);
  const { margin, strong, soft, foot } = design;

  const width = PAGE.width - 2 * margin;
  const footer = pen.linesOf(sheet.footer ?? '', foot.ink, width).slice(0, FOOT_LINES);
  // Leaves room for the page number below the footer.
  const footTop = PAGE.height - margin * 0.6 - (footer.length + 1) * pen.heightOf(foot.ink);

  // The content ends 18 points above the footer, which keeps it clear of the rule drawn 8 points
  // above the footer.
  const paper = paperFor(pen, design, footTop - 18);
  paper.y = design.head(pen, sheet, logoFor(pen, sheet.shop.logo));
  drawItems(pen, design, paper, sheet);
  drawTotal(pen, design, paper, sheet);
  if (sheet.notes) {
    paper.need(50);
    paper.y += 18;
    paper.write(['Notas'], strong, paper);
    paper.write(pen.linesOf(sheet.notes, soft, width * 0.8), soft, paper);
  }

  const { count } = doc.bufferedPageRange();
  for (let page = 0; page < count; page++) {
    doc.switchToPage(page);
    const lines = [...footer];
    // A quote with a single page gets no page number. On longer ones it takes the extra line that
    // `footTop` reserves.
    if (count > 1) lines.push(`Cotización N.º ${sheet.number} · Página ${page + 1} de ${count}`);
    if (foot.rule && lines.length) pen.rule(margin, footTop - 8, width, foot.rule);
    const place = { x: margin, width, align: foot.align };
    lines.reduce((y, one) => pen.line(one, foot.ink, { ...place, y }), footTop);
  }
  doc.end();
  return file;
}

/** Draws the total and the advance payment, both on the same page. */
function drawTotal(pen: Pen, design: Design, paper: Paper, { items, currency }: QuoteSheet) {
  const { ink, ground, rule } = design.total;
  const total = quoteTotal(items);
  const sum = money(total, currency);
  const height = pen.heightOf(ink);
  paper.need(height + 58);
  paper.y += design.gap + 6;

  // At least half the paper's width, or more if the sum needs it; the 110 points leave room for
  // the label. With a paper 500 wide, a sum of 120 gives 250 and a sum of 200 gives 310.
  const width = Math.max(paper.width * 0.5, pen.widthOf(sum, ink) + 110);
  const x = paper.x + paper.width - width;
  // A rule as thick as the box serves as its background: 8 points above the sum's line and 8
  // below.
  if (ground) pen.rule(x, paper.y, width, ground, height + 16);
  else if (rule) pen.rule(x, paper.y, width, rule, 2);

  const edge = ground ? 14 : insetOf(design);
  const line = { x: x + edge, width: width - 2 * edge, y: paper.y + 8 };
  const small: Ink = { ...ink, size: design.body.size };
  // Centres the smaller label on the sum's line. If the sum is 28 high and the label 14, the label
  // starts 7 lower.
  const middle = line.y + (height - pen.heightOf(small)) / 2;
  pen.line(`Total ${currency}`, small, { ...line, y: middle });
  pen.line(sum, ink, { ...line, align: 'right' });

  const advance = `Anticipo del 50 % al aprobar: ${money(advanceOf(total), currency)}`;
  // The background ends at `height + 16`, so 22 puts the advance 6 points below it.
  const below = paper.y + height + (ground ? 22 : 10);
  paper.y = pen.line(advance, design.soft, { ...line, y: below, align: 'right' });
}
