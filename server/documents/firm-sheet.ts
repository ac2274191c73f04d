/*
 * Lays out an estimate or invoice from top to bottom: letterhead, title and customer, item table,
 * sums and notes. The position y is shared by the whole function: drawing calls that return a new
 * y move it on, and calls whose result is dropped leave it in place for something beside them.
 * need compares y with the bottom limit and starts a page, so it has to run before a block is
 * drawn.
 */
import { buffer } from 'node:stream/consumers';

import { formatMoney } from '@/corvane/kit/format/money';

import { PAGE } from './paper';
import { loadPdfkit } from './pdfkit';
import { penFor, type Ink } from './pen';

/** The content of an estimate's or invoice's PDF. */
export type FirmSheet = {
  /** The document's title, such as "Estimate 3120". */
  title: string;
  /** The document's date, such as "March 9, 2027". */
  day: string;
  /** The customer's name, followed by the lines of their address. */
  customer: string[];
  /**
   * The price is for one unit; the amount column shows quantity times price.
   */
  lines: { name: string; details: string; quantity: number; price: number }[];
  /** The amounts below the table. The last one is the total. */
  sums: [label: string, amount: number][];
  notes: string[];
};

const DARK = '#14181c';
const GREY = '#5c646c';
const HAIRLINE = '#d5d9dd';
const BOTTOM = PAGE.height - 72;

const ink = (face: Ink['face'], size: number, color = DARK): Ink => ({ face, size, color });
const BODY = ink('round', 10);
const SOFT = ink('round', 9, GREY);
const STRONG = ink('roundMedium', 10);
const CAPTION = { ...ink('roundMedium', 8, GREY), tracking: 0.8 };

/** Renders an estimate or invoice as a PDF, with as many pages as it needs. */
export async function firmSheetPdf(sheet: FirmSheet): Promise<Buffer> {
  const PDFDocument = loadPdfkit();
  const size: [number, number] = [PAGE.width, PAGE.height];
  const info = { Title: sheet.title, Author: 'Corvane' };
  // With no margin, PDFKit doesn't break pages near the edge by itself, which leaves page breaks
  // to need.
  const doc = new PDFDocument({ size, margin: 0, lang: 'en', displayTitle: true, info });
  const file = buffer(doc);
  // The second document is the pen's scrap. It isn't connected to the buffer, so nothing put on it
  // reaches the file.
  const pen = penFor(doc, new PDFDocument());

  const x = 54;
  const width = PAGE.width - 2 * x;
  const right = { x, width, align: 'right' as const };
  const column = (from: number, size: number) => ({ x: x + from, width: size });
  // Offsets from the left margin. The text width is 504, so the columns end at 320, 410 and 504,
  // and item texts of 260 stop 10 points before the first.
  const figures = {
    quantity: { ...column(270, 50), align: 'right' as const },
    price: { ...column(330, 80), align: 'right' as const },
    amount: { ...column(420, width - 420), align: 'right' as const },
  };
  let y = 54;
  // With y at 700, a block of 40 would end at 740, past the limit of 720, so it starts at 54 on a
  // new page.
  const need = (height: number) => {
    if (y + height <= BOTTOM) return;
    doc.addPage();
    y = 54;
  };

  pen.line('CORVANE', { ...ink('roundBold', 14), tracking: 4 }, { x, y, width });
  pen.line('Upholstered booths, made to order', SOFT, { ...right, y: y + 5 });
  y += 56;
  pen.line(sheet.day, BODY, { ...right, y: y + 10 });
  y = pen.line(sheet.title, ink('roundBold', 22), { x, y, width }) + 14;
  y = pen.line('FOR', CAPTION, { x, y, width });
  const [name = '', ...address] = sheet.customer;
  y = pen.write(name, STRONG, { x, y, width: 300 });
  for (const one of address) y = pen.write(one, SOFT, { x, y, width: 300 });

  y += 26;
  pen.line('ITEM', CAPTION, { x, y, width });
  pen.line('QTY', CAPTION, { ...figures.quantity, y });
  pen.line('PRICE', CAPTION, { ...figures.price, y });
  y = pen.line('AMOUNT', CAPTION, { ...figures.amount, y }) + 6;
  for (const { name: what, details, quantity, price } of sheet.lines) {
    // Wrapping comes first because the row's height depends on it. The 16 points added below are
    // the gaps of 8 above and below the text, so a change to either gap belongs there too.
    const names = pen.linesOf(what, STRONG, 260);
    const more = pen.linesOf(details, SOFT, 260);
    need(names.length * pen.heightOf(STRONG) + more.length * pen.heightOf(SOFT) + 16);
    pen.rule(x, y, width, HAIRLINE);
    y += 8;
    pen.line(String(quantity), BODY, { ...figures.quantity, y });
    pen.line(formatMoney(price), BODY, { ...figures.price, y });
    pen.line(formatMoney(quantity * price), BODY, { ...figures.amount, y });
    for (const one of names) y = pen.line(one, STRONG, { x, y, width: 260 });
    for (const one of more) y = pen.line(one, SOFT, { x, y, width: 260 });
    y += 8;
  }

  // Keeps the sums together on one page: three of them reserve 3 × 22 + 20 = 86 points.
  need(sheet.sums.length * 22 + 20);
  pen.rule(x, y, width, DARK, 1);
  y += 12;
  sheet.sums.forEach(([label, amount], i) => {
    const last = i === sheet.sums.length - 1;
    const look = last ? ink('roundBold', 13) : BODY;
    pen.line(label, look, { ...column(270, 140), y });
    y = pen.line(formatMoney(amount), look, { ...right, y }) + 4;
  });

  y += 22;
  // Notes may break between any two lines, unlike items, so the space is checked line by line.
  for (const note of sheet.notes) {
    for (const one of pen.linesOf(note, SOFT, width)) {
      need(pen.heightOf(SOFT));
      y = pen.line(one, SOFT, { x, y, width });
    }
    y += 4;
  }
  // Ending the document closes the stream, without which the buffer promise would never resolve.
  doc.end();
  return file;
}
