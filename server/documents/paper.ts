import type { Design } from './designs';
import type { Ink, Pen } from './pen';

export const PAGE = { width: 612, height: 792 };

/** The pages of a document from top to bottom. What doesn't fit any more goes to the next one. */
export function paperFor(pen: Pen, design: Design, bottom: number) {
  const top = design.margin + 10;
  const paper = {
    x: design.margin,
    width: PAGE.width - 2 * design.margin,
    /** Where the next thing is drawn. */
    y: top,
    /** The room that a whole page has. */
    room: bottom - top,
    bottom,

    /** Opens another page where the rest of this one is too short. */
    need: (height: number, atTheTop?: () => void) => {
      if (paper.y + height <= bottom) return;
      pen.doc.addPage();
      design.everyPage?.(pen);
      paper.y = top;
      atTheTop?.();
    },
    /** Writes lines that may go on over several pages. */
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
