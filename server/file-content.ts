import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { buffer } from 'node:stream/consumers';

import { modelFile, type Part } from './design-tool/furniture';
import { loadPdfkit } from './documents/pdfkit';
import { picture } from './pictures';
import type { Ctx } from './types';

type Bytes = Uint8Array<ArrayBuffer>;

/** Describes a sample file, which is generated or read from disk when it is needed. */
export type Recipe =
  | { kind: 'picture' | 'voice'; name: string }
  | { kind: 'pdf'; title: string; lines: string[] }
  | { kind: 'model' | 'scan' | 'video' };

/** The bytes of an uploaded file, or the description of a sample file. */
export type FileContent = Bytes | Recipe;

export const KINDS = {
  picture: ['svg', 'image/svg+xml'],
  voice: ['mp3', 'audio/mpeg'],
  pdf: ['pdf', 'application/pdf'],
  model: ['glb', 'model/gltf-binary'],
  scan: ['glb', 'model/gltf-binary'],
  video: ['webm', 'video/webm'],
} as const;

const made = new Map<string, Promise<Bytes>>();

/** The bytes of a file. Sample files are created on first use, and then cached. */
export async function bytesOf(content: FileContent): Promise<Bytes> {
  if (content instanceof Uint8Array) return content;
  const key = JSON.stringify(content);
  const bytes = made.get(key) ?? make(content).then((file) => new Uint8Array(file));
  made.set(key, bytes);
  return bytes;
}

export const contentSent = async (file: File): Promise<Bytes> =>
  new Uint8Array(await file.arrayBuffer());

/** Content types that browsers display without running scripts in the file. */
const IS_SHOWN = /^((image|audio|video)\/[\w.-]+|application\/pdf)(;|$)/;

/**
 * Headers for a file that a user uploaded. A type that may contain scripts is downloaded, not
 * displayed: its scripts could use the session of whoever opens it.
 */
export function sentAs(type?: string | null) {
  // Drops the type's parameters. Browsers would use a second type that follows them after a comma.
  const shownType = IS_SHOWN.exec(type ?? '')?.[1];
  return {
    'content-type': shownType ?? (type || 'application/octet-stream'),
    'content-disposition': shownType ? 'inline' : 'attachment',
  };
}

/** Sends a file, or only the byte range that a media player asks for when it seeks. */
export async function sendFile(c: Ctx, content: FileContent, type?: string | null) {
  const bytes = await bytesOf(content);
  const kind = 'kind' in content ? { 'content-type': KINDS[content.kind][1] } : sentAs(type);
  const headers = { ...kind, 'accept-ranges': 'bytes' };
  const [, from, to] = /^bytes=(\d+)-(\d*)$/.exec(c.req.header('range') ?? '') ?? [];
  const first = Number(from);
  if (!from || first >= bytes.length) return c.body(bytes, 200, headers);
  const part = bytes.slice(first, to ? Number(to) + 1 : undefined);
  const range = `bytes ${first}-${first + part.length - 1}/${bytes.length}`;
  return c.body(part, 206, { ...headers, 'content-range': range });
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
      return readSample('scanned-bench.glb');
    case 'video':
      return readSample('making-a-booth.webm');
    case 'voice':
      return readSample(`voice-notes/${recipe.name}.mp3`);
  }
}

const readSample = (name: string) => readFileSync(join(__dirname, 'samples', name));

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

/** The 3D model of a restaurant booth: two benches with a table between them, in metres. */
const BOOTH: Part[] = [
  ...bench(-0.75),
  ...bench(0.75),
  { at: [0, 0.36, 0], size: [0.1, 0.72, 0.1], material: 'wood' },
  { at: [0, 0.74, 0], size: [0.7, 0.04, 1.15], material: 'wood' },
];
