/*
 * Projects box-shaped parts onto three flat views, set side by side on one page. The furniture's
 * overall extent gives one scale for the three views, so they stay in proportion to each other.
 * Reading the document starts before the drawing, and the returned buffer is complete once the
 * document has ended.
 */
import { buffer } from 'node:stream/consumers';

import { MATERIALS, type Part } from './furniture';
import { loadPdfkit } from '../documents/pdfkit';

/**
 * Front, side and top view: the axis drawn to the right, the axis drawn upwards, and the viewing
 * axis.
 */
const VIEWS = [
  ['Frente', 0, 1, 2],
  ['Lado', 2, 1, 0],
  ['Planta', 0, 2, 1],
] as const;

const WIDTH = 160;

/** Draws three views of a piece of furniture with its dimensions, on a single page. */
export async function planPdf(title: string, parts: Part[]): Promise<Buffer> {
  const PDFDocument = loadPdfkit();
  const doc = new PDFDocument({ size: 'LETTER', layout: 'landscape', info: { Title: title } });
  const file = buffer(doc);
  doc.fontSize(20).text(title, 72, 60);
  doc.fontSize(10).fillColor('#5c646c').text('Medidas en centímetros');

  // Outer edge of the furniture on one side of an axis: a part centred at 0.5 with size 0.2
  // reaches 0.6 for side 1 and 0.4 for side -1.
  const reach = (axis: 0 | 1 | 2, side: 1 | -1) =>
    side * Math.max(...parts.map(({ at, size }) => side * at[axis] + size[axis] / 2));
  const length = (axis: 0 | 1 | 2) => reach(axis, 1) - reach(axis, -1);
  const scale = WIDTH / Math.max(length(0), length(1) / 1.7, length(2));

  VIEWS.forEach(([name, right, up, along], i) => {
    const left = 72 + i * (WIDTH + 60);
    const bottom = 450;
    // Later rectangles cover earlier ones, so the parts nearest the viewer come last. Sorting a
    // copy keeps the caller's array in its order.
    const behindFirst = [...parts].sort((a, b) => a.at[along] - b.at[along]);
    for (const { at, size, material } of behindFirst) {
      const [r, g, b] = MATERIALS[material].map((part) => Math.round(Math.sqrt(part) * 255));
      const x = left + (at[right] - size[right] / 2 - reach(right, -1)) * scale;
      // PDF y positions grow downwards here, so a part's top edge is subtracted from the base
      // line.
      const y = bottom - (at[up] + size[up] / 2 - reach(up, -1)) * scale;
      doc.rect(x, y, size[right] * scale, size[up] * scale);
      doc.fillAndStroke([r!, g!, b!], '#20252b');
    }
    const measures = [right, up].map((axis) => Math.round(length(axis) * 100)).join(' × ');
    doc
      .fillColor('#20252b')
      .fontSize(12)
      .text(`${name}: ${measures}`, left, bottom + 16);
  });
  doc.end();
  return file;
}
