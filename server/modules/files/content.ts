import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { buffer } from 'node:stream/consumers';

import { modelFile, type Part } from '../../design-tool/furniture';
import { loadPdfkit } from '../../documents/pdfkit';
import { picture } from '../../pictures';

/** How a sample file comes about: a picture by its name, a letter by its text, the booth, the scan, the film. */
export type Recipe =
  | { kind: 'picture'; name: string }
  | { kind: 'pdf'; title: string; lines: string[] }
  | { kind: 'model' | 'scan' | 'video' };

const made = new Map<string, Promise<Uint8Array<ArrayBuffer>>>();

/** The same recipe always makes the same file, and only when somebody asks for it. */
export function contentOf(recipe: Recipe): Promise<Uint8Array<ArrayBuffer>> {
  const key = JSON.stringify(recipe);
  const content = made.get(key) ?? make(recipe).then((bytes) => new Uint8Array(bytes));
  made.set(key, content);
  return content;
}

async function make(recipe: Recipe): Promise<Uint8Array> {
  switch (recipe.kind) {
    case 'picture':
      return Buffer.from(picture(recipe.name).body);
    case 'pdf':
      return letter(recipe.title, recipe.lines);
    case 'model':
      return modelFile(BOOTH);
    case 'scan':
      return readFileSync(join(__dirname, 'scanned-bench.glb'));
    case 'video':
      return readFileSync(join(__dirname, 'making-a-booth.webm'));
  }
}

async function letter(title: string, lines: string[]): Promise<Buffer> {
  const PDFDocument = loadPdfkit();
  const doc = new PDFDocument({ size: 'LETTER', margin: 72, info: { Title: title } });
  const file = buffer(doc);
  doc.fontSize(11).fillColor('#5c646c').text('CORVANE', { characterSpacing: 3 });
  doc.moveDown(2).fontSize(22).fillColor('#14181c').text(title);
  doc.moveDown().fontSize(12);
  for (const line of lines) doc.text(line, { lineGap: 4 }).moveDown(0.6);
  doc.end();
  return file;
}

const bench = (x: number): Part[] => [
  { at: [x, 0.07, 0], size: [0.5, 0.14, 1.1], material: 'wood' },
  { at: [x, 0.3, 0], size: [0.58, 0.32, 1.2], material: 'cloth' },
  { at: [x * 1.32, 0.72, 0], size: [0.16, 0.78, 1.2], material: 'cloth' },
];

/** Two benches with a table between them, in metres. */
const BOOTH: Part[] = [
  ...bench(-0.75),
  ...bench(0.75),
  { at: [0, 0.36, 0], size: [0.1, 0.72, 0.1], material: 'wood' },
  { at: [0, 0.74, 0], size: [0.7, 0.04, 1.15], material: 'wood' },
];
