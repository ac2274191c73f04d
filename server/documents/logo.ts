import type { Page, Pen } from './pen';

type Attributes = Record<string, string>;

/**
 * A workshop's stored logo: the SVG text of a generated one, or the bytes of an uploaded picture.
 */
export type Logo = { body: string | ArrayBuffer; type: string };
/** Draws the logo into a square of `size` points whose top left corner is at `x`, `y`. */
export type DrawLogo = (x: number, y: number, size: number) => void;

/** PDFs support generated SVG logos, JPEG and PNG. Any other or damaged logo is left out. */
export function logoFor({ doc, scrap }: Pen, logo: Logo | undefined): DrawLogo | undefined {
  if (!logo) return undefined;
  const { body } = logo;
  const picture = typeof body === 'string' ? undefined : Buffer.from(body);
  if (picture && !canDraw(scrap, picture)) return undefined;
  return (x, y, size) => {
    doc.save();
    doc.roundedRect(x, y, size, size, size / 10).clip();
    if (picture) doc.image(picture, x, y, { fit: [size, size], align: 'center', valign: 'center' });
    else drawSvg(doc, String(body), x, y, size);
    doc.restore();
  };
}

function canDraw(scrap: Page, picture: Buffer): boolean {
  try {
    scrap.image(picture);
    return true;
  } catch {
    return false;
  }
}

/** Draws a generated SVG logo, whose coordinates range from -50 to 50. */
function drawSvg(doc: Page, svg: string, x: number, y: number, size: number) {
  doc.translate(x + size / 2, y + size / 2).scale(size / 100);
  const outer: Attributes[] = [{}];
  for (const [, closes, tag, written] of svg.matchAll(/<(\/?)(g|path|circle|rect)\b([^>]*)>/g)) {
    if (closes) {
      outer.pop();
      doc.restore();
      continue;
    }
    const own = Object.fromEntries(
      [...written!.matchAll(/([\w-]+)="([^"]*)"/g)].map(([, name, value]) => [name!, value!]),
    );
    const { transform, ...inherited } = { ...outer.at(-1), transform: '', ...own };
    doc.save();
    for (const [, kind, values] of transform.matchAll(/(\w+)\(([^)]*)\)/g)) {
      const [a = 0, b = 0] = values!.split(/[ ,]+/).map(Number);
      if (kind === 'translate') doc.translate(a, b);
      if (kind === 'rotate') doc.rotate(a);
      if (kind === 'scale') doc.scale(a);
    }
    if (tag === 'g') {
      outer.push(inherited);
      continue;
    }
    drawShape(doc, tag!, inherited);
    doc.restore();
  }
}

function drawShape(doc: Page, tag: string, shape: Attributes) {
  const number = (name: string) => Number(shape[name] ?? 0);
  if (tag === 'path') doc.path(shape.d!);
  if (tag === 'circle') doc.circle(number('cx'), number('cy'), number('r'));
  if (tag === 'rect') {
    const [x, y, width, height] = ['x', 'y', 'width', 'height'].map(number);
    doc.roundedRect(x!, y!, width!, height!, number('rx'));
  }
  if (!shape.stroke) return void doc.fill(shape.fill);
  doc
    .lineWidth(number('stroke-width'))
    .lineCap(shape['stroke-linecap'] === 'round' ? 'round' : 'butt');
  const [dash, space] = (shape['stroke-dasharray'] ?? '').split(' ').map(Number);
  if (dash) doc.dash(dash, { space });
  doc.stroke(shape.stroke);
}
