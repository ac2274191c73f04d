import type { Design } from './designs';
import type { Ink, Pen } from './pen';

export const PAGE = { width: 612, height: 792 };

/** Keeps track of the position on a PDF's pages, and adds pages as they fill up. */
export function paperFor(pen: Pen, design: Design, bottom: number) {
  const top = design.margin + 10;
  const paper = {
    x: design.margin,
    width: PAGE.width - 2 * design.margin,
    /** The y position of the next element, in points. */
    y: top,
    /** The usable height of a full page, in points. */
    room: bottom - top,
    bottom,

    /** Starts a new page if less than `height` points are left on this one. */
    need: (height: number, atTheTop?: () => void) => {
      if (paper.y + height <= bottom) return;
      pen.doc.addPage();
      design.everyPage?.(pen);
      paper.y = top;
      atTheTop?.();
    },
    /** Writes lines of text, which may continue on further pages. */
    write: (lines: string[], ink: Ink, place: { x: number; width: number }) => {
      for (const one of lines) {
        paper.need(pen.heightOf(ink));
        paper.y = pen.line(one, ink, { ...place, y: paper.y });
      }
    },
  };
  return paper;
}

export type Paper = ReturnType<typeof paperFor>;
