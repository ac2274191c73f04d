/*
 * Defines the look of a quote's PDF for each model: styles that the table and paging code read,
 * and a function that draws the first page's header. designOf picks a factory by model and runs it
 * with the given colour, so styles that depend on the colour are worked out per call. Each head
 * writes the shop's name and details, carries the y position along as text wraps, and hands over
 * to parties for the rest. A long name thus pushes the table down instead of running into it.
 */
import type { Modelo } from '@/workshop/documents/designs';

import { asBrightText, asText, on } from './colours';
import type { DrawLogo } from './logo';
import { PAGE } from './paper';
import { parties } from './parties';
import { penFor, type Ink, type Pen } from './pen';
import type { QuoteSheet } from './quote-sheet';
import { validity } from './wording';
import { lighter } from '../pictures/drawing';

/** The layout and text styles of a quote's PDF. */
export type Design = {
  /**
   * Left and right margin in points. Pages after the first start their content 10 points below
   * this distance from the top. The head functions repeat the number as their own x and in their
   * width, so the two have to change together.
   */
  margin: number;
  /** Draws the header of the first page, and returns the y position at which the table begins. */
  head: (pen: Pen, sheet: QuoteSheet, logo?: DrawLogo) => number;
  /** Draws the coloured band at the top of each page after the first. */
  everyPage?: (pen: Pen) => void;
  body: Ink;
  /**
   * Style of the item descriptions in the table, while the figures use body. Some designs set it
   * to body here and still pass their heavier style to parties.
   */
  strong: Ink;
  soft: Ink;
  /** The space above and below the text of a table row, in points. */
  gap: number;
  /**
   * A ground fills the strip behind the headings and also gives the table 8 points of padding on
   * both sides. A rule is drawn below the headings.
   */
  columns: { ink: Ink; ground?: string; rule?: string };
  /**
   * A stripe shades the first, third, fifth row and so on, and brings the same padding as a
   * heading ground. A rule is drawn below each row.
   */
  rows: { rule?: string; stripe?: string };
  total: { ink: Ink; ground?: string; rule?: string };
  foot: { ink: Ink; rule?: string; align: 'left' | 'center' };
};

const { width: WIDTH } = PAGE;

export function designOf(model: Modelo, colour: string): Design {
  return DESIGNS[model](colour);
}

/**
 * Typing this as a Record over Modelo makes the compiler reject a model that has no design.
 */
const DESIGNS: Record<Modelo, (colour: string) => Design> = {
  clasico: (colour) => {
    const ink = '#20252b';
    const grey = '#68707a';
    const body: Ink = { face: 'regular', size: 9.5, color: ink };
    const soft: Ink = { ...body, size: 8.5, color: grey };
    const strong: Ink = { ...body, face: 'semibold' };
    // The colour is darkened where needed because labels are small text on white. Lines and bars
    // use it unchanged.
    const label: Ink = { face: 'semibold', size: 7.5, color: asText(colour), tracking: 0.8 };
    return {
      margin: 54,
      body,
      strong,
      soft,
      gap: 8,
      columns: { ink: label, rule: colour },
      rows: { rule: '#e3e6e9' },
      total: { ink: { face: 'bold', size: 17, color: ink }, rule: colour },
      foot: { ink: soft, rule: '#e3e6e9', align: 'left' },
      head: (pen, sheet, logo) => {
        const [x, top, width] = [54, 50, WIDTH - 108];
        // The logo is 58 points wide, which leaves a gap of 14. With a logo the name column ends
        // at 126 + 280 = 406, just before the number column at 408, so neither can grow without
        // moving the other.
        const left = logo ? x + 72 : x;
        logo?.(x, top, 58);
        const name: Ink = { face: 'bold', size: 19, color: ink, leading: 1.25 };
        let y = pen.write(sheet.shop.name, name, { x: left, y: top - 2, width: 280 });
        for (const one of sheet.shop.lines) {
          y = pen.write(one, soft, { x: left, y: y + 0.5, width: 280 });
        }
        const right = { x: x + width - 150, width: 150, align: 'right' as const };
        const below = pen.line('COTIZACIÓN', label, { ...right, y: top + 3 });
        pen.line(`N.º ${sheet.number}`, { ...name, size: 15 }, { ...right, y: below + 1 });
        // Continues below the logo's bottom edge or the shop's lines, whichever is lower. With top
        // at 50, the rule is never drawn above 50 + 58 + 14 = 122.
        y = Math.max(y, top + 58) + 14;
        pen.rule(x, y, width, colour, 3);
        return parties(pen, sheet, { x, y: y + 20, width, label, strong, soft, title: name });
      },
    };
  },

  moderno: (colour) => {
    const night = '#192631';
    const body: Ink = { face: 'round', size: 9.5, color: '#24313b' };
    const soft: Ink = { ...body, size: 8.5, color: '#6b7883' };
    const strong: Ink = { ...body, face: 'roundBold' };
    const pale: Ink = { ...soft, color: '#b4c0ca' };
    // Brightened for the dark header. The column headings sit on white, so they replace this
    // colour with grey.
    const label: Ink = {
      face: 'roundMedium',
      size: 7.5,
      color: asBrightText(colour),
      tracking: 1,
    };
    return {
      margin: 48,
      body,
      strong,
      soft,
      gap: 9,
      columns: { ink: { ...label, color: '#6b7883' } },
      rows: { stripe: '#f3f6f8' },
      total: { ink: { face: 'roundBold', size: 18, color: '#ffffff' }, ground: night },
      foot: { ink: soft, align: 'left' },
      // The two bars end 17 points from the top, clear of the content, which starts at 48 + 10 =
      // 58 on these pages.
      everyPage: ({ rule }) => {
        rule(0, 0, WIDTH, night, 14);
        rule(0, 14, WIDTH, colour, 3);
      },
      head: (pen, sheet, logo) => {
        const [x, width] = [48, WIDTH - 96];
        const title: Ink = { face: 'roundBold', size: 20, color: '#ffffff', leading: 1.3 };
        // The parameters shadow the outer pen and logo, so the same code can run once on the scrap
        // page and once on the real one. The dry run gets an empty logo function rather than none:
        // the text still moves right by 64 points and ends at the same height.
        const draw = (pen: Pen, logo?: DrawLogo) => {
          logo?.(x, 40, 50);
          const left = logo ? x + 64 : x;
          let y = pen.write(sheet.shop.name, title, { x: left, y: 38, width: 300 });
          y = pen.list(sheet.shop.lines, '  ·  ', pale, { x: left, y: y + 1, width: 300 });
          const right = { x: x + width - 120, width: 120, align: 'right' as const };
          const below = pen.line('COTIZACIÓN', label, { ...right, y: 43 });
          pen.line(`N.º ${sheet.number}`, { ...title, size: 15 }, { ...right, y: below });
          return parties(pen, sheet, {
            x,
            y: Math.max(y, 90) + 24,
            width,
            label,
            strong: { ...strong, color: '#ffffff' },
            soft: pale,
            title,
          });
        };
        // A dry run measures the header, because its background has to be drawn first.
        const bottom = draw(penFor(pen.scrap, pen.scrap), logo && (() => {})) + 2;
        // The background must be in place before the second run, or it would cover the text. It
        // reaches down to the measured bottom, followed by a coloured line of 4 points.
        pen.rule(0, 0, WIDTH, night, bottom);
        pen.rule(0, bottom, WIDTH, colour, 4);
        draw(pen, logo);
        return bottom + 26;
      },
    };
  },

  minimalista: (colour) => {
    const ink = '#2b2f33';
    const body: Ink = { face: 'regular', size: 9, color: ink };
    const soft: Ink = { ...body, face: 'light', color: '#5f666d' };
    const strong: Ink = { ...body, face: 'medium' };
    const label: Ink = { ...soft, face: 'regular', size: 8 };
    return {
      margin: 72,
      body,
      strong: body,
      soft,
      gap: 8,
      columns: { ink: label },
      rows: {},
      total: { ink: { face: 'light', size: 22, color: ink } },
      foot: { ink: { ...soft, size: 8 }, align: 'left' },
      head: (pen, sheet, logo) => {
        const [x, top, width] = [72, 72, WIDTH - 144];
        const name: Ink = { face: 'regular', size: 20, color: ink, leading: 1.3 };
        // Aligned with the right margin. The name and details are kept 70 points narrower than the
        // page's text width, which leaves 26 points between them and the logo, and they keep that
        // width without a logo too.
        logo?.(x + width - 44, top, 44);
        const y = pen.write(sheet.shop.name, name, { x, y: top, width: width - 70 });
        pen.rule(x, y + 10, width * 0.3, colour, 3);
        const below = pen.list(sheet.shop.lines, '  ·  ', soft, {
          x,
          y: y + 26,
          width: width - 70,
        });
        // This header writes no quote number of its own, so withNumber asks parties for it.
        return parties(pen, sheet, {
          x,
          y: below + 30,
          width,
          label,
          strong,
          soft,
          title: { ...name, face: 'light' },
          withNumber: true,
        });
      },
    };
  },

  industrial: (colour) => {
    const ink = '#16181b';
    const body: Ink = { face: 'medium', size: 9, color: ink };
    const soft: Ink = { ...body, size: 8, color: '#5c6269' };
    const strong: Ink = { ...body, face: 'bold' };
    const label: Ink = { face: 'black', size: 7.5, color: ink, tracking: 0.6 };
    // Shared by the first page and the later ones. everyPage runs only when a page is added, so
    // head has to draw the band itself.
    const band = ({ rule }: Pen) => rule(0, 0, WIDTH, colour, 22);
    return {
      margin: 44,
      body,
      strong,
      soft,
      gap: 8,
      columns: { ink: { ...label, color: '#ffffff' }, ground: ink },
      rows: { rule: '#b9bec4' },
      total: { ink: { face: 'black', size: 18, color: on(colour) }, ground: colour },
      foot: { ink: soft, rule: ink, align: 'left' },
      everyPage: band,
      head: (pen, sheet, logo) => {
        const [x, top, width] = [44, 48, WIDTH - 88];
        band(pen);
        const name: Ink = { face: 'black', size: 21, color: ink, leading: 1.15 };
        const left = logo ? x + 76 : x;
        logo?.(x, top, 62);
        let y = pen.write(sheet.shop.name.toUpperCase(), name, { x: left, y: top, width: 300 });
        y = pen.list(sheet.shop.lines, '  /  ', soft, { x: left, y: y + 3, width: 300 });
        const box = { x: x + width - 118, width: 118 };
        // The box starts at 44 + 524 - 118 = 450, and the shop's text ends at 420 at most, so they
        // don't meet. The box ends at 94, above the rule, which is at 126 or lower.
        pen.doc.rect(box.x, top, box.width, 46).lineWidth(1.5).stroke(ink);
        const inBox = { ...box, align: 'center' as const };
        const below = pen.line('COTIZACIÓN', label, { ...inBox, y: top + 8 });
        pen.line(String(sheet.number), { ...name, size: 16 }, { ...inBox, y: below });
        y = Math.max(y, top + 62) + 16;
        pen.rule(x, y, width, ink, 1.5);
        return parties(pen, sheet, {
          x,
          y: y + 16,
          width,
          label,
          strong,
          soft,
          title: { ...name, size: 17 },
        });
      },
    };
  },

  elegante: (colour) => {
    const ink = '#2a2622';
    const accent = asText(colour);
    const body: Ink = { face: 'serif', size: 11, color: ink };
    const soft: Ink = { ...body, size: 10, color: '#756d64' };
    const strong: Ink = { ...body, face: 'serifBold' };
    const label: Ink = { face: 'serifItalic', size: 10.5, color: accent };
    return {
      margin: 66,
      body,
      strong: body,
      soft,
      gap: 8,
      columns: { ink: label, rule: colour },
      rows: { rule: '#e8e1d6' },
      total: { ink: { face: 'serif', size: 21, color: ink }, rule: colour },
      foot: { ink: { ...soft, face: 'serifItalic' }, rule: colour, align: 'center' },
      head: (pen, sheet, logo) => {
        const [x, width] = [66, WIDTH - 132];
        const middle = { x, width, align: 'center' as const };
        const name: Ink = { face: 'serif', size: 27, color: ink, leading: 1.25 };
        // Half of the logo's 54 points is taken off the page's middle to centre it. It ends at
        // 100, so the name starts at 112; without a logo the name moves up to 60.
        logo?.(WIDTH / 2 - 27, 46, 54);
        let y = pen.write(sheet.shop.name, name, { ...middle, y: logo ? 112 : 60 });
        y = pen.list(sheet.shop.lines, '  ·  ', soft, { ...middle, y: y + 3 });
        pen.rule(x, y + 12, width, colour, 0.75);
        pen.rule(x, y + 15, width, colour, 0.75);
        return parties(pen, sheet, {
          x,
          y: y + 34,
          width,
          label,
          strong,
          soft,
          title: { ...name, size: 19 },
          withNumber: true,
        });
      },
    };
  },

  // Fits more items on a page through small type and a gap of 3.5, which adds 7 points to a row's
  // text where clasico adds 16.
  compacto: (colour) => {
    const ink = '#20252b';
    const body: Ink = { face: 'regular', size: 8, color: ink, leading: 1.3 };
    const soft: Ink = { ...body, size: 7.5, color: '#68707a' };
    const strong: Ink = { ...body, face: 'semibold' };
    const label: Ink = { ...strong, size: 7, color: asText(colour) };
    return {
      margin: 36,
      body,
      strong: body,
      soft,
      gap: 3.5,
      columns: { ink: label, ground: lighter(colour, 0.85) },
      rows: { rule: '#e3e6e9' },
      total: { ink: { face: 'bold', size: 12, color: ink }, rule: colour },
      foot: { ink: soft, rule: '#e3e6e9', align: 'left' },
      head: (pen, sheet, logo) => {
        const [x, top, width] = [36, 32, WIDTH - 72];
        const name: Ink = { face: 'bold', size: 12, color: ink, leading: 1.25 };
        logo?.(x, top, 32);
        const left = logo ? x + 40 : x;
        let y = pen.write(sheet.shop.name, name, { x: left, y: top, width: 330 });
        y = pen.list(sheet.shop.lines, ' · ', soft, { x: left, y, width: 330 });
        const right = { x: x + width - 140, width: 140, align: 'right' as const };
        const below = pen.line(`Cotización N.º ${sheet.number}`, name, { ...right, y: top });
        // The validity goes right below the number, in the column beside the shop's name.
        pen.line(validity(sheet), soft, { ...right, y: below });
        // Without a long name, the logo's bottom edge at 32 + 32 = 64 decides, and the rule
        // follows at 70.
        y = Math.max(y, top + 32) + 6;
        pen.rule(x, y, width, colour, 3);
        return parties(pen, sheet, {
          x,
          y: y + 8,
          width,
          label,
          strong,
          soft,
          title: name,
          near: true,
        });
      },
    };
  },
};
