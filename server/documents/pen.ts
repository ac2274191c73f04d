export type Page = PDFKit.PDFDocument;

const family = (name: string, weights: Record<number, string>) => (weight: number) =>
  require.resolve(
    `@expo-google-fonts/${name}/${weight}${weights[weight]}/` +
      `${name[0]!.toUpperCase()}${name.slice(1)}_${weight}${weights[weight]}.ttf`,
  );
const montserrat = family('montserrat', {
  300: 'Light',
  400: 'Regular',
  500: 'Medium',
  600: 'SemiBold',
  700: 'Bold',
  800: 'ExtraBold',
});
const poppins = family('poppins', { 400: 'Regular', 500: 'Medium', 600: 'SemiBold' });

const FACES = {
  light: montserrat(300),
  regular: montserrat(400),
  medium: montserrat(500),
  semibold: montserrat(600),
  bold: montserrat(700),
  black: montserrat(800),
  round: poppins(400),
  roundMedium: poppins(500),
  roundBold: poppins(600),
  serif: 'Times-Roman',
  serifItalic: 'Times-Italic',
  serifBold: 'Times-Bold',
};
type Face = keyof typeof FACES;

/** A text style: font, size in points, colour and spacing. */
export type Ink = { face: Face; size: number; color: string; tracking?: number; leading?: number };

/** The characters of the PDF format's built-in serif font: western European languages only. */
const WESTERN = /^[\x20-\x7e\xa0-\xffŒœŠšŽžŸ–—‘’“”•…€™]*$/;
/** Emoji, which none of the fonts include. */
const PICTURES = /[\p{Extended_Pictographic}\p{Emoji_Modifier}\u200d\ufe0f]+/gu;

type Place = { x: number; y: number; width: number; align?: 'left' | 'center' | 'right' };

/**
 * Writes text on a PDF's pages. Unlike the library's own functions, these never start a new page.
 * `scrap` is a document that is thrown away, used only to measure.
 */
export function penFor(doc: Page, scrap: Page) {
  const take = ({ face, size, color }: Ink, text: string) =>
    doc
      .font(FACES[face.startsWith('serif') && !WESTERN.test(text) ? 'regular' : face])
      .fontSize(size)
      .fillColor(color);

  const widthOf = (text: string, ink: Ink) =>
    take(ink, text).widthOfString(text, { characterSpacing: ink.tracking ?? 0 });

  /** Breaks a text into the lines that fit. A word that is too long is broken too. */
  const linesOf = (text: string, ink: Ink, width: number): string[] => {
    const written = text.replace(PICTURES, '').trim();
    if (!written) return [];
    return written.split(/\r?\n/).flatMap((paragraph) => {
      const lines = [''];
      for (const word of paragraph.split(/\s+/).filter(Boolean)) {
        const longer = `${lines.at(-1)} ${word}`.trim();
        if (widthOf(longer, ink) <= width) {
          lines[lines.length - 1] = longer;
          continue;
        }
        if (lines.at(-1)) lines.push('');
        for (const letter of word) {
          if (widthOf(lines.at(-1) + letter, ink) > width) lines.push('');
          lines[lines.length - 1] += letter;
        }
      }
      return lines;
    });
  };

  const heightOf = ({ size, leading = 1.4 }: Ink) => size * leading;

  /** Writes a single line without wrapping, and returns the y position of the next one. */
  const line = (text: string, ink: Ink, { x, y, width, align = 'left' }: Place): number => {
    const free = align === 'left' ? 0 : width - widthOf(text, ink);
    take(ink, text).text(text, x + (align === 'center' ? free / 2 : free), y, {
      lineBreak: false,
      characterSpacing: ink.tracking ?? 0,
    });
    return y + heightOf(ink);
  };

  const write = (text: string, ink: Ink, place: Place): number =>
    linesOf(text, ink, place.width).reduce((y, one) => line(one, ink, { ...place, y }), place.y);

  /** Writes short texts in sequence, separated by `between`. Lines wrap between the texts. */
  const list = (parts: string[], between: string, ink: Ink, place: Place): number => {
    const lines: string[] = [];
    for (const part of parts) {
      const longer = [lines.at(-1), part].filter(Boolean).join(between);
      if (lines.length && widthOf(longer, ink) <= place.width) lines[lines.length - 1] = longer;
      else lines.push(part);
    }
    return lines.reduce((y, one) => write(one, ink, { ...place, y }), place.y);
  };

  const rule = (x: number, y: number, width: number, color: string, thickness = 0.5) =>
    void doc.rect(x, y, width, thickness).fill(color);

  return { doc, scrap, widthOf, linesOf, heightOf, line, write, list, rule };
}

export type Pen = ReturnType<typeof penFor>;
